import {
  AndroidConfig,
  CodeGenerator,
  type ConfigPlugin,
  withMainApplication,
} from 'expo/config-plugins';

/**
 * If a connection breaks before the response, Android sends the request again, which would place orders and charge
 * cards twice. It doesn’t repeat requests with a one-shot body, so dead connections have to be replaced. Pings detect
 * them, but don’t advance while the phone sleeps, so idle connections are also replaced after a minute without a
 * response.
 */
const withSafeRetries: ConfigPlugin = (config) =>
  withMainApplication(config, ({ modResults, ...rest }) => {
    const src = AndroidConfig.CodeMod.addImports(modResults.contents, imports, false);
    const { contents } = CodeGenerator.mergeContents({
      src,
      tag: 'safe-retries',
      anchor: /super\.onCreate\(\)/,
      offset: 1,
      newSrc: clientFactory,
      comment: '    //',
    });
    return { ...rest, modResults: { ...modResults, contents } };
  });

const imports = [
  'android.os.SystemClock',
  'com.facebook.react.modules.network.OkHttpClientProvider',
  'okhttp3.ConnectionPool',
  'okhttp3.RequestBody',
  'okio.BufferedSink',
  'java.util.concurrent.TimeUnit',
];

const clientFactory = `\
    OkHttpClientProvider.setOkHttpClientFactory {
      val connections = ConnectionPool()
      var lastResponseTime = 0L
      val builder = OkHttpClientProvider.createClientBuilder().connectionPool(connections)
      builder.pingInterval(15, TimeUnit.SECONDS).addInterceptor { chain ->
        if (SystemClock.elapsedRealtime() - lastResponseTime > 60_000) connections.evictAll()
        val request = chain.request()
        val body = request.body?.let {
          object : RequestBody() {
            override fun contentType() = it.contentType()
            override fun contentLength() = it.contentLength()
            override fun writeTo(sink: BufferedSink) = it.writeTo(sink)
            override fun isOneShot() = true
          }
        }
        chain.proceed(request.newBuilder().method(request.method, body).build())
          .also { lastResponseTime = SystemClock.elapsedRealtime() }
      }.build()
    }`;

export default withSafeRetries;
