#pragma once
#include "engine/container/Container.h"

#include <functional>
#include <set>
#include <string>
#include <vector>

namespace engine {
class Component;
class SceneObject;
}  // namespace engine

namespace markers {

class MarkerHintComponent;
struct DeselectAllMarkersHint;
struct SelectMarkerHint;

// Lets guides point at markers in the world as they do at buttons: by the name of what stands there, as if all markers
// were one window. Two stations of a kind share a name, and the older one answers to it.
class SceneMarkerInteractionHint final : public engine::Implements<> {
public:
    static constexpr const char* MARKER_HEAD = "Markers";
    using Press = engine::Callback<std::string /*path*/, std::string /*name*/>;

    SceneMarkerInteractionHint(SelectMarkerHint& select, DeselectAllMarkersHint& deselectAll);

    // What a tap on the view has to tell; none when guides can't point at it.
    engine::Callback<> Add(engine::SceneObject& root, engine::Component& view);
    void Delete(const engine::SceneObject& root);
    void SetPress(Press onPress) { _onPress = std::move(onPress); }
    // The thing whose marker is shown from wherever the player stands. It stays so after all were deselected at once.
    engine::SceneObject* Selected() const { return _selected.Get(); }

private:
    struct Hint {
        engine::Ref<engine::SceneObject> Root;
        engine::Ref<MarkerHintComponent> Component;
        std::string Name;
    };
    void Select(const std::string& name, bool on);
    void Show(const Hint& hint);

    std::vector<Hint> _hints;
    std::set<std::string> _wanted;  // names; a marker that comes later shows its hint, too
    engine::Ref<engine::SceneObject> _selected;
    Press _onPress;
};

}  // namespace markers
