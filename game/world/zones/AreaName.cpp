#include "game/world/zones/AreaName.h"

#include "engine/container/Service.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "engine/time/Tween.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/world/zones/LocationZones.h"

namespace world {

void AreaNameView::Awake() { _group->SetAlpha(0); }
void AreaNameView::Show(const std::string& name) {
    constexpr float fade = 0.6f, stay = 2.8f;
    Object().SetActive(true);
    _name->SetText(name);
    auto& tweens = GetWorld().Get<engine::Tweens>();
    tweens.Sequence(this).Append(tweens.Fade(*_group, 1, fade)).Wait(stay).Append(tweens.Fade(*_group, 0, fade));
}

AreaNameManager::AreaNameManager(AreaNameView* view, AreaNameManagerNeeds needs)
    : AreaNameManagerNeeds(needs), _view(view) {
    _happened.Listen(this, [this](const std::string& key, int) {
        const std::string enters = "zone.enter.";
        if (key.starts_with(enters)) Arrive(key.substr(enters.size()));
    });
}
// The first zone of a run isn't announced: the player has been there before.
void AreaNameManager::Arrive(const std::string& zone) {
    const std::string before = std::exchange(_zone, zone);
    const LocationZone* row = _zones.Get(zone);
    if (before.empty() || before == zone || !row || !_view) return;
    constexpr float cover = 0.8f;  // seconds
    _later.In(this, cover, [this, row] { _view->Show(_localization.Get(row->Name)); });
}

class AreaNameInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        BindControllerWindow<AreaNameView>("AreaName");
        Bind<AreaNameManager>().AtStart();
    }
};

}  // namespace world

COMPONENT(world::AreaNameView)
SERVICE(world::AreaNameManager)
INSTALLER_OF("Game", world::AreaNameInstaller)
