#pragma once
#include "game/ui/widgets/UISimpleButton.h"

#include <string>

namespace engine {
class Image;
class Slider;
class Text;
}  // namespace engine

namespace markers {

class Marker;

// One icon of the HUD's markers.
class UIMarkerPanel final : public engine::Component, public ui::IMarkerPanel {
public:
    FIELDS(_sprite, _romb, _addRomb, _slider, _fill, _timer)
    void Set(Marker& marker);
    // How long the station still needs, and what share is done.
    void SetTimer(const std::string& time, float share, bool isGrower);

private:
    void OnPress(bool pressed) const;
    engine::Ref<engine::Image> _sprite, _romb;  // the thing, and its frame
    engine::Ref<engine::Image> _addRomb;        // a second one, around what a station makes
    engine::Ref<engine::Slider> _slider;
    engine::Ref<engine::Image> _fill;
    engine::Ref<engine::Text> _timer;
};

}  // namespace markers
