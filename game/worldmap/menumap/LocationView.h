#pragma once
#include "game/ui/windows/Panels.h"

#include <memory>
#include <string>

namespace engine {
class Animator;
class Sprite;
}  // namespace engine
namespace ui {
class UISimpleButton;
}

namespace worldmap {

// A place of the menu's map that the eyes can go to.
struct ILocation : virtual ui::IPanel {
    virtual engine::Vector3 GetPosition() const = 0;
    virtual void SetState(bool on) = 0;
};

// The raft, the house, the temple, the boat's island and the islands.
class LocationView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _uid, _markerSprite, _prefab, _canvasAnimator, _button)
    const std::string& Uid() const { return _uid; }
    const std::shared_ptr<engine::Sprite>& MarkerSprite() const { return _markerSprite; }
    engine::Vector3 Position() const;
    void SetState(bool on);
    void Unlisten() override;

private:
    std::string _uid;
    std::shared_ptr<engine::Sprite> _markerSprite;
    engine::Ref<engine::Transform> _prefab;  // where it lies
    engine::Ref<engine::Animator> _canvasAnimator;
    engine::Ref<ui::UISimpleButton> _button;
};

// The eyes can go to each location that has a controller: all but the raft. It is bound by the location's uid.
class LocationController final : public engine::Extends<ui::PanelManager<LocationView>, ILocation> {
public:
    explicit LocationController(LocationView* view) : Extends(view) {}
    std::string Uid() const override { return _view->Uid(); }
    void Listen() override {}
    engine::Vector3 GetPosition() const override { return _view->Position(); }
    void SetState(bool on) override { _view->SetState(on); }
};

}  // namespace worldmap
