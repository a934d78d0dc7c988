#include "game/markers/scene/SceneMarkerInteractionHint.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/body/LookSignals.h"
#include "game/chains/highlight/MarkerHintComponent.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/markers/scene/MarkerHintSignals.h"
#include "game/stations/model/UIStationComponent.h"

#include <algorithm>

namespace markers {
namespace {

std::string NameOf(const engine::SceneObject& root) {
    const std::string head = std::string(SceneMarkerInteractionHint::MARKER_HEAD) + ".";
    if (auto* container = root.Get<loot::DropContainerComponent>()) return head + container->Uid;
    if (auto* station = root.Get<stations::UIStationComponent>()) return head + station->Building();
    return "";
}

}  // namespace

SceneMarkerInteractionHint::SceneMarkerInteractionHint(app::PlayerLookAt& lookAt, SelectMarkerHint& select,
                                                       DeselectAllMarkersHint& deselectAll)
    : _lookAt(lookAt) {
    select.Listen(this, &SceneMarkerInteractionHint::Select);
    deselectAll.Listen(this, [this] {
        for (const Hint& hint : _hints)
            if (hint.Component) hint.Component->AllOff();
    });
}

engine::Callback<> SceneMarkerInteractionHint::Add(engine::SceneObject& root, engine::Component& view) {
    auto* component = view.Get<chains::MarkerHintComponent>();
    std::erase_if(_hints, [](const Hint& each) { return !each.Root; });
    if (!component || std::ranges::any_of(_hints, [&](const Hint& each) { return each.Root == &root; })) return {};
    const std::string name = NameOf(root);
    _hints.push_back({&root, component, name});
    return {this, [this, name] { _onPress(MARKER_HEAD, name); }};
}
void SceneMarkerInteractionHint::Delete(const engine::SceneObject& root) {
    std::erase_if(_hints, [&](const Hint& each) { return !each.Root || each.Root.Get() == &root; });
}

void SceneMarkerInteractionHint::Select(const std::string& name, bool on) {
    const auto hint = std::ranges::find(_hints, name, &Hint::Name);
    if (hint == _hints.end() || !hint->Component) return;
    if (!on) {
        hint->Component->AllOff();
        _selected = nullptr;
        return;
    }
    constexpr float seconds = 0.5f;
    hint->Component->SetOn();
    hint->Component->Uid = name;
    _selected = hint->Root;
    _lookAt.Fire(hint->Component->HeadPos(), seconds);
}

}  // namespace markers

SERVICE(markers::SceneMarkerInteractionHint)
