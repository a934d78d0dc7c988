#pragma once
#include "engine/gui/PointerEvents.h"
#include "game/ui/highlight/IInteractableComponent.h"

namespace ui {

// The usual element that guides can point at. Its window names it:
// button.Get<InteractableComponent>()->SetComponentUid("Take").
class InteractableComponent : public engine::Component, public engine::IPointerClick, public IInteractableComponent {
public:
    const std::string& ComponentUid() const override { return _uid; }
    const std::string& Path() const override { return _path; }
    void SetPath(const std::string& path) override { _path = path; }
    bool IsCustomizedSelect() const override { return _isCustomizedHighlited; }
    InteractableViewType Type() const override { return _type; }
    InteractableHandForcedDirection ForcedDirection() const override { return _forcedDirection; }
    bool IsSelected() const override { return _isSelected; }
    void SetIsSelected(bool selected) override { _isSelected = selected; }
    bool IsTextUp() const override { return _isTextUp; }
    void Listen(Press press) override { _onPress = std::move(press); }
    void Unlisten() override { _onPress = {}; }
    void Select() override {}
    void Deselect() override {}
    void SetComponentUid(const std::string& uid) override { _uid = uid; }
    void Click() override { _onPress(_path, _uid); }
    void OnPointerClick(engine::PointerEvent&) override;  // for elements without a button, which calls Click itself

    FIELDS(_uid, _isCustomizedHighlited, _type, _forcedDirection, _isTextUp)

protected:
    void OnEnable() override;
    void OnDisable() override;
    void Report(const std::string& path, const std::string& uid) { _onPress(path, uid); }

private:
    std::string _uid, _path;
    bool _isCustomizedHighlited = false, _isTextUp = false, _isSelected = false;
    InteractableViewType _type = InteractableViewType::Square;
    InteractableHandForcedDirection _forcedDirection = InteractableHandForcedDirection::None;
    Press _onPress;
};

}  // namespace ui
