#include "game/menus/helpers/Grow.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace menus {

void Grow::Remember() {
    if (!_scales.empty()) return;
    for (const auto& each : _growObject)
        _scales.push_back(each ? each->GetTransform().LocalScale() : engine::Vector3{});
}
void Grow::Change(float percent) {
    Remember();  // a station may tell before this has woken up
    for (std::size_t i = 0; i < _growObject.size(); ++i) {
        if (!_growObject[i]) continue;
        if (percent != 0) _growObject[i]->GetTransform().SetLocalScale(_scales[i] * (percent / 100));
        _growObject[i]->SetActive(percent != 0);
    }
}

}  // namespace menus

COMPONENT(menus::Grow)
