/*
 * Writes a level's bonus and the next level's side by side. The status panel adds a second pair of
 * icons and texts and inherits the first Initialize(), so a caller fills it with two calls, one
 * per overload.
 */
#include "game/stations/windows/PowerUpsPanel.h"

#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/support/UISupport.h"

namespace stations {

void PowerUpsNetPanel::Initialize(const std::string& bonusBefore, const std::string& bonusAfter, int currentLevel) {
    _currentLevelText->SetText(_localization->GetText("Crafting.Level", currentLevel));
    // The next level is derived, not passed in: for currentLevel 3 the two headings read 3 and 4.
    _nextLevelText->SetText(_localization->GetText("Crafting.Level", currentLevel + 1));
    _bonusBefore->SetText(bonusBefore), _bonusAfter->SetText(bonusAfter);
}
void PowerUpsStatusPanel::Initialize(const std::string& icon, bool forVideo, const std::string& textBefore,
                                     const std::string& textAfter) {
    constexpr float narrow = 28, wide = 100;
    for (const auto& image : _forVideo) image->Object().SetActive(forVideo);
    // Both texts get the same width, 28 beside the video images and 100 without them.
    for (const auto& text : {_textBefore, _textAfter}) text->GetRectangle()->SetWidth(forVideo ? narrow : wide);
    ui::UISupport::SetSprite(_imageBefore.Get(), icon);
    ui::UISupport::SetSprite(_imageAfter.Get(), icon);
    // Without a text before, the one after stays empty too, whatever was passed.
    _textBefore->SetText(textBefore), _textAfter->SetText(textBefore.empty() ? "" : textAfter);
}

}  // namespace stations

COMPONENT(stations::PowerUpsNetPanel)
COMPONENT(stations::PowerUpsStatusPanel)
