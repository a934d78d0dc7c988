#pragma once
#include "engine/container/Container.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct Damage;
}
namespace engine {
class Random;
}
namespace items {
class PlayerBackpacksManager;
}
namespace ui {
struct AlertsShow;
}

namespace actions {

// Each hit that the player takes wears one of the things that he has on.
class ArmorDamage final : public engine::Implements<> {
public:
    ArmorDamage(app::Damage& damage, items::PlayerBackpacksManager& backpacks, ui::AlertsShow& alertsShow,
                ads::AnalyticsRaft& analytics, engine::Random& random);

private:
    void Wear();
    items::PlayerBackpacksManager& _backpacks;
    ui::AlertsShow& _alertsShow;
    ads::AnalyticsRaft& _analytics;
    engine::Random& _random;
};

}  // namespace actions
