#include "game/markers/scene/SceneMarkerInteractionHint.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/markers/scene/MarkerHintComponent.h"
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

SceneMarkerInteractionHint::SceneMarkerInteractionHint(SelectMarkerHint& select, DeselectAllMarkersHint& deselectAll) {
    select.Listen(this, &SceneMarkerInteractionHint::Select);
    deselectAll.Listen(this, [this] {
        _wanted.clear();
        for (const Hint& hint : _hints)
            if (hint.Component) hint.Component->AllOff();
    });
}

engine::Callback<> SceneMarkerInteractionHint::Add(engine::SceneObject& root, engine::Component& view) {
    auto* component = view.Get<markers::MarkerHintComponent>();
    std::erase_if(_hints, [](const Hint& each) { return !each.Root; });
    if (!component || std::ranges::any_of(_hints, [&](const Hint& each) { return each.Root == &root; })) return {};
    const std::string name = NameOf(root);
    const bool isFirst = std::ranges::find(_hints, name, &Hint::Name) == _hints.end();
    _hints.push_back({&root, component, name});
    if (isFirst && _wanted.contains(name)) Show(_hints.back());
    return {this, [this, name] { _onPress(MARKER_HEAD, name); }};
}
void SceneMarkerInteractionHint::Delete(const engine::SceneObject& root) {
    std::erase_if(_hints, [&](const Hint& each) { return !each.Root || each.Root.Get() == &root; });
}

void SceneMarkerInteractionHint::Show(const Hint& hint) {
    hint.Component->SetOn();
    hint.Component->Uid = hint.Name;
    _selected = hint.Root;
}
void SceneMarkerInteractionHint::Select(const std::string& name, bool on) {
    on ? void(_wanted.insert(name)) : void(_wanted.erase(name));
    const auto hint = std::ranges::find(_hints, name, &Hint::Name);
    if (hint == _hints.end() || !hint->Component) return;
    if (on) return Show(*hint);
    hint->Component->AllOff();
    _selected = nullptr;
}

}  // namespace markers

SERVICE(markers::SceneMarkerInteractionHint)
