/*
 * Fills three kinds of description blocks with texts and an icon that the caller has already
 * chosen. The panels keep no state of their own beyond their scene references, so a later Set()
 * simply replaces what the earlier one showed. Icons go through ShowIcon(), which also switches
 * the image's object on or off.
 */
#include "game/stations/windows/DescriptionPanel.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/support/UISupport.h"

namespace stations {
namespace {

// Without a name the icon's place is gone too.
void ShowIcon(const engine::Ref<engine::Image>& image, const std::string& icon) {
    // A panel may be laid out without an image; then only its texts change.
    if (!image) return;
    image->Object().SetActive(!icon.empty());
    if (!icon.empty()) ui::UISupport::SetSprite(image.Get(), icon);
}

}  // namespace

void DescriptionPanel::Set(const std::string& level, const std::string& icon, const std::string& description) {
    _level->SetText(level);
    ShowIcon(_icon, icon);
    _descr->SetText(description);
}

void DescriptionPanel2::Set(const std::string& level, const std::string& icon, const std::string& name,
                            const std::string& description) {
    ShowIcon(_icon, icon);
    _name->SetText(name + " " + level);
    _descr->SetText(description);
}

void DescriptionPanel3::Set(const std::string& level, const std::string& icon, const std::string& name,
                            const std::string& description, bool isFirstIcon) {
    // One place at most is lit: with isFirstIcon true, _icon1 gets the icon and _icon2 gets "",
    // which switches it off.
    ShowIcon(_icon1, isFirstIcon ? icon : "");
    ShowIcon(_icon2, isFirstIcon ? "" : icon);
    _name->SetText(name + " " + level);
    _descr->SetText(description);
}

}  // namespace stations

COMPONENT(stations::DescriptionPanel)
COMPONENT(stations::DescriptionPanel2)
COMPONENT(stations::DescriptionPanel3)
