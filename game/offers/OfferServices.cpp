#include "game/offers/OfferServices.h"

#include "engine/container/Service.h"

STAND_IN(offers::SubscriptionState)
STAND_IN(offers::OnBoardingSubscriptionChainService)
STAND_IN(offers::PerksManager)
STAND_IN(offers::CoinsInitializer)
