#include "game/creatures/dormant/StaticENSManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/Movement.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/creatures/managers/EnemyManagerSignals.h"
#include "game/creatures/managers/IEnemyManager.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <limits>

namespace creatures {

void UIStaticENSPanel::Listen(engine::Callback<> onClick) { _button->Listen(std::move(onClick)); }
void UIStaticENSPanel::Unlisten() { _button->Unlisten(); }
void UIStaticENSPanel::SetIcon(const std::string& sprite) { ui::UISupport::SetSprite(_icon.Get(), sprite); }

void StaticENSManager::Listen() {
    if (_view) _view->Listen({this, &StaticENSManager::OnLookAt});
    _onCreate.Listen(this, [this](IEnemyManager& enemy) { _enemyList.emplace_back(&enemy); });
    _onDestroy.Listen(this, [this](IEnemyManager& enemy, bool unloadScene) {
        const auto known = std::erase_if(_enemyList, [&](const auto& each) { return each.Get() == &enemy; });
        if (known && !unloadScene) _statisticsInc.Fire("player.kill." + enemy.GetTruncateUid());
    });
}
void StaticENSManager::Unlisten() {
    Extends::Unlisten();
    _onCreate.Unlisten(this), _onDestroy.Unlisten(this);
}

IEnemyManager* StaticENSManager::FindNearest() const {
    IEnemyManager* nearest = nullptr;
    float least = std::numeric_limits<float>::max();
    for (const auto& each : _enemyList) {
        const engine::SceneObject* body = each ? each->GetObject() : nullptr;
        const float far = body ? Distance(body->GetTransform().Position(), _player.Position()) : least;
        if (far < least) least = far, nearest = each.Get();
    }
    return nearest;
}
void StaticENSManager::OnLookAt() {
    constexpr float seconds = 0.1f;
    const IEnemyManager* nearest = FindNearest();
    if (!nearest) return;
    _lockInput.Fire(seconds);
    _onLookAt.Fire(nearest->GetObject()->GetTransform().Position(), seconds);
    _statisticsInc.Fire("interface.enemy." + nearest->GetUid());
}

}  // namespace creatures

COMPONENT(creatures::UIStaticENSPanel)
SERVICE(creatures::StaticENSManager)
