/*
 * Gathers the backend's services into one typed list, so that code which starts or routes them
 * needs a single import. The modules only export their services; it is this list that brings them
 * together.
 */
import type { Service } from '../http/service';
import { adsService } from './ads';
import { areasService } from './areas';
import { cartService } from './cart';
import { catalogueService } from './catalogue';
import { reviewPhotosService } from './catalogue/reviewPhotos';
import { collectService } from './collect';
import { cmsService, contentService } from './content';
import { customerService } from './customer';
import { customerRestService } from './customer/rest';
import { deliveryService } from './delivery';
import { leadsService } from './leads';
import { listingService } from './listing';
import { locationService, mapsService } from './location';
import { ordersService } from './orders';
import { outboxService } from './outbox';
import { paymentsService } from './payments';
import { remoteConfigService } from './remoteConfig';
import { sellerService } from './seller';
import { storesService } from './stores';
import { updatesService } from './updates';
import { videoSiteService } from './videoSite';
import { walletService } from './wallet';
import { webService } from './web';

/**
 * A new service needs both an import and an entry here. Entries are in alphabetical order, and one
 * module can supply several: content and location each export two. The customer folder also
 * appears twice, once for GraphQL and once for REST.
 */
export const services: Service[] = [
  adsService,
  areasService,
  cartService,
  catalogueService,
  cmsService,
  collectService,
  contentService,
  customerRestService,
  customerService,
  deliveryService,
  leadsService,
  listingService,
  locationService,
  mapsService,
  ordersService,
  outboxService,
  paymentsService,
  remoteConfigService,
  reviewPhotosService,
  sellerService,
  storesService,
  updatesService,
  videoSiteService,
  walletService,
  webService,
];
