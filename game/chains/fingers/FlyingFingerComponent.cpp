#include "game/chains/fingers/FlyingFingerComponent.h"

#include "engine/scene/ComponentType.h"

#include <algorithm>
#include <utility>

namespace chains {

void FlyingFingerComponent::Set(const std::string& uid, int orderNumber) {
    FlyingFingerComponentKeeper::Remove(*this);
    _uid = uid;
    _orderNumber = orderNumber;
    OnEnable();
}
void FlyingFingerComponent::OnEnable() {
    if (!_uid.empty() && Object().ActiveInScene()) FlyingFingerComponentKeeper::Add(*this);
}
void FlyingFingerComponent::OnDisable() { FlyingFingerComponentKeeper::Remove(*this); }

void FlyingFingerComponentKeeper::Add(FlyingFingerComponent& component) {
    const auto replaced =
        std::erase_if(*_components, [&](const auto& each) { return !each || each->IsEqual(component); });
    _components->push_back(&component);
    if (!replaced) _isRefresh = true;
}
void FlyingFingerComponentKeeper::Remove(FlyingFingerComponent& component) {
    std::erase_if(*_components, [&](const auto& each) { return each == &component; });
}
std::vector<engine::Ref<FlyingFingerComponent>> FlyingFingerComponentKeeper::Get(const std::string& uid) {
    std::vector<engine::Ref<FlyingFingerComponent>> targets;
    for (const auto& each : *_components)
        if (each && each->Uid() == uid) targets.push_back(each);
    std::ranges::stable_sort(targets, {}, [](const auto& each) { return each->OrderNumber(); });
    return targets;
}
bool FlyingFingerComponentKeeper::IsRefresh() { return std::exchange(*_isRefresh, false); }

}  // namespace chains

COMPONENT(chains::FlyingFingerComponent)
