#pragma once
#include "engine/device/Consent.h"
#include "engine/device/Store.h"

namespace engine {

ENUM(AdvertOutcome, Watched, ClosedEarly, Unavailable, Failed, Silent)  // Silent: nothing is ever told

// How the outside answers. A player writes them to "services.json" among the saves, a test changes
// them at any time.
struct StandIns {
    bool Reachable = true;  // without it no address answers and nothing is sold or shown
    AdvertOutcome Adverts = AdvertOutcome::Watched;
    PurchaseResult Purchases = PurchaseResult::Test;
    ConsentStatus Consent = ConsentStatus::Obtained;  // Required: there is a form, and the player agrees
    bool Notifications = true;                        // the player allows them
    bool GameServer = true;
    FIELDS(Reachable, Adverts, Purchases, Consent, Notifications, GameServer)
};

}  // namespace engine
