#pragma once
#include "engine/container/Container.h"
#include "game/chains/dormant/WindowData.h"
#include "game/framework/observables/Observable.h"

namespace framework {
class LocalizationManager;
}
namespace markers {
class SceneMarkerInteractionHint;
struct DeselectAllMarkersHint;
struct SelectMarkerHint;
}  // namespace markers

namespace ui {
struct UpdateInterfaceTree;
}

namespace chains {

class InteractableView;
struct DeselectComponentNow;
struct RegisterInteractable;
struct SelectComponentNow;
struct UnregisterInteractable;

struct InteractableManagerNeeds {
    using FromContainer = void;
    InteractableView* _view;
    framework::ObserverManager& _observerManager;
    framework::LocalizationManager& _localization;
    markers::SceneMarkerInteractionHint& _markers;
    markers::SelectMarkerHint& _selectMarkerHint;
    markers::DeselectAllMarkersHint& _deselectAllMarkersHint;
    ui::UpdateInterfaceTree& _updateTree;
    RegisterInteractable& _registerInteractable;
    UnregisterInteractable& _unregisterInteractable;
    SelectComponentNow& _selectComponentNow;
    DeselectComponentNow& _deselectComponentNow;
};

// Lights up the elements that guides ask for, in the innermost open window. No guide asks so far.
class InteractableManager final : public engine::Implements<engine::ILateTickable>, InteractableManagerNeeds {
public:
    explicit InteractableManager(InteractableManagerNeeds needs);
    void LateTick() override;

    void AddSelectComponent(const std::string& window, const std::string& uid);
    void RemoveSelectComponent(const std::string& window, const std::string& uid);
    void Select(const std::string& path);  // at once, wherever the player is
    void Deselect(const std::string& path);
    engine::SceneObject* GetComponentTransform(const std::string& window, const std::string& uid) const;

private:
    tree::WindowData* GetWindow(const std::string& path) const;
    void Refresh();
    void UpdateState();
    void Draw(ui::InteractableComponent& element);
    void Remove(ui::InteractableComponent& element);
    void OnPress(const std::string& window, const std::string& uid);

    std::shared_ptr<framework::Observable<tree::Select>> _componentSelect, _componentClicked;
    std::unique_ptr<tree::WindowData> _windows;
    std::string _windowOpened;  // the path of the innermost
    bool _isTreeOld = false, _isStateOld = true;
    int _pause = 0;  // frames until the tree may be built anew
};

}  // namespace chains
