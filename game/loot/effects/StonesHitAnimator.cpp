#include "game/loot/effects/StonesHitAnimator.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/markers/scene/WinkPref.h"

namespace loot {

void StonesHitAnimator::Break() {
    if (_disableElement) _disableElement->SetActive(false);
    if (!_enableElement) return;
    _enableElement->SetActive(true);
    if (_stones.empty())
        for (engine::MeshRenderer* each : _enableElement->GetAllBelow<engine::MeshRenderer>())
            if (!each->Get<markers::WinkPref>()) _stones.emplace_back(each);
}

void StonesHitAnimator::Hit() {
    Break();
    const auto* player = GetWorld().Find<actions::Movement>();
    const engine::Vector3 from = player ? player->Position() : engine::Vector3();
    engine::MeshRenderer* nearest = nullptr;
    float least = 0;
    for (const auto& stone : _stones) {
        if (!stone || !stone->Object().Active()) continue;
        const float distance = (stone->WorldBounds().Center - from).SqrLength();
        if (!nearest || distance < least) nearest = stone.Get(), least = distance;
    }
    if (nearest) nearest->Object().SetActive(false);  // with its outline
}

void StonesHitAnimator::Show(int left, int whole) {
    for (const auto& stone : _stones)
        if (stone) stone->Object().SetActive(true);
    if (_disableElement) _disableElement->SetActive(true);
    if (_disableElement && _enableElement) _enableElement->SetActive(false);
    for (int taken = left; taken < whole; ++taken) Hit();
}

}  // namespace loot

COMPONENT(loot::StonesHitAnimator)
