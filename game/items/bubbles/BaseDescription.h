#pragma once
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <string>

namespace items {

class BaseObjectDescription;

// A bubble that explains an element. It stays for five seconds, whatever the game's time does.
class BaseDescription : public engine::Component {
public:
    FIELDS(_title, _text, _icon, _ok, _arrow, _canvasGroup)
    void Draw(BaseObjectDescription& object);  // shows it, once the layout has given it its size
    void AddLifeTime();                        // begins the five seconds anew
    virtual void Hide();

protected:
    void Fill(const std::string& title, const std::string& text, const std::string& icon = "");  // lays it out, unseen
    void Offer(const engine::Ref<ui::UISimpleButton>& button, engine::Callback<> action);  // no action: no such button

private:
    void Update() override;
    void TurnArrow(engine::Vector2 target, engine::Vector2 half);  // from the bubble's middle
    engine::Ref<engine::Text> _title, _text;
    engine::Ref<engine::Image> _icon;       // maybe none
    engine::Ref<ui::UISimpleButton> _ok;    // the same
    engine::Ref<engine::Rectangle> _arrow;  // the same
    engine::Ref<engine::Group> _canvasGroup;
    engine::Ref<BaseObjectDescription> _object;
    double _activeTime = 0;
};

}  // namespace items
