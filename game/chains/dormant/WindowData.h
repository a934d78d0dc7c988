#pragma once
// The tree of windows and of what guides can point at in them: "Main.Inventory.Craft".

#include "engine/scene/SceneObject.h"
#include "game/ui/highlight/IInteractableWindow.h"
#include "game/ui/highlight/InteractableComponent.h"

#include <memory>
#include <string>
#include <vector>

namespace chains::tree {

struct Select {
    std::string Path, ComponentUid;  // of the window and of the element in it
    bool operator==(const Select&) const = default;
};
struct Path {
    std::string WindowPath;
    std::vector<std::string> ComponentUids;  // to be lit up there
};

// On a window's template.
class InteractableWindow final : public engine::Component, public ui::IInteractableWindow {
public:
    FIELDS(_uid)
    std::string WindowUid() const override { return _uid; }
    bool IsActive() const override { return Object().ActiveInScene(); }
    void Listen(engine::Callback<> update) override { _updateState = std::move(update); }
    void Unlisten() override { _updateState = {}; }

private:
    void OnEnable() override { _updateState(); }
    void OnDisable() override { _updateState(); }
    std::string _uid;
    engine::Callback<> _updateState;
};

// One window of that tree, with the elements that lie in no window below.
class WindowData final {
public:
    using Press = ui::IInteractableComponent::Press;

    WindowData(engine::SceneObject& object, const std::string& parentPath, Press onPress);
    void Refresh();  // forgets which elements were to be lit up
    void Listen(const engine::Callback<>& update);
    void Unlisten();

    const std::string& WindowPath() const { return _windowPath; }
    WindowData* GetWindow(const std::string& uid) const;                    // right below
    ui::InteractableComponent* GetComponent(const std::string& uid) const;  // the first of that name
    void AddSelectedComponent(const std::string& uid);                      // it is to be lit up
    void RemoveSelectedComponent(const std::string& uid);
    ui::InteractableComponent* SelectComponent() const;       // the first of these that can be seen
    ui::InteractableComponent* GetSelectedComponent() const;  // the one that the highlight is on
    WindowData* GetSelectedWindow() const;  // the innermost open one: the last with a wanted element, or just the last
    std::vector<Path> GetAllNeedSelect() const;

private:
    bool IsActive() const { return _object && _window && _window->IsActive(); }
    void Walk(engine::SceneObject& object);

    engine::Ref<engine::SceneObject> _object;
    ui::IInteractableWindow* _window = nullptr;  // on that object
    std::string _parentPath, _windowPath;
    Press _onPress;
    std::vector<std::unique_ptr<WindowData>> _windows;
    std::vector<engine::Ref<ui::InteractableComponent>> _components;
    std::vector<std::string> _componentsSelectedUid;
};

}  // namespace chains::tree
