#include "game/offers/subscription/OnBoardingSubscriptionChainService.h"

#include "engine/container/Service.h"

STAND_IN(offers::OnBoardingSubscriptionChainService)
