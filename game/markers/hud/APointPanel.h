#pragma once
#include "engine/scene/Component.h"
#include "game/markers/points/InteractivePointValue.h"

namespace ads {
class AnalyticsRaft;
}
namespace engine {
class Image;
}
namespace framework {
class TextLocalization;
}
namespace ui {
class UISimpleButton;
}

namespace markers {

class InteractivePointComponent;
struct PanelParameter;

// The panel of an open interactive point, in the world or on the HUD. Templates leave out what their kind doesn't show.
class APointPanel : public engine::Component {
public:
    void Inject(ads::AnalyticsRaft& analytics) { _analytics = &analytics; }
    FIELDS(FocusedType, _title, _description, _line, _icon, _toolIcon, _buttons)
    EInteractiveFocusedType FocusedType = EInteractiveFocusedType::PlaceholderText;
    void Set(InteractivePointComponent& point);
    bool HasButton() const { return !_buttons.empty(); }
    void Push();                                      // as a tap on its button
    virtual bool IsPayable() const { return false; }  // he has all that it asks for

protected:
    InteractivePointComponent* Point() const { return _point.Get(); }
    const PanelParameter& Parameter() const;
    void SaysSomethingNew();  // nobody has read it yet: a press that comes at once doesn't count
    virtual double SecondsToRead() const { return 0.4; }  // a second tap was meant for what stood here before
    virtual void Refresh() {}                             // what else it shows
    virtual bool Press(InteractivePointComponent&) { return false; }  // any of its buttons; false: it did nothing

private:
    void OnPress();

    engine::Ref<framework::TextLocalization> _title, _description;
    engine::Ref<engine::SceneObject> _line;  // between them
    engine::Ref<engine::Image> _icon, _toolIcon;
    std::vector<engine::Ref<ui::UISimpleButton>> _buttons;
    ads::AnalyticsRaft* _analytics = nullptr;
    engine::Ref<InteractivePointComponent> _point;
    double _unreadFrom = 0;
};

}  // namespace markers
