/*
 * Draws the window and turns clicks on bookmarks into a change of page. A click goes from the
 * button to EncyclopediaBookMarks, which slides the bookmarks and then passes the type to the
 * listener; the manager answers with ShowBlock. Select alone slides them without telling the
 * listener. Pages are found in the scene by their Type.
 */
#include "game/items/descriptions/EncyclopediaWindowView.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Tween.h"
#include "game/items/artefacts/ParameterInfoView.h"
#include "game/items/artefacts/RareTextView.h"
#include "game/items/artefacts/StarsView.h"
#include "game/items/descriptions/EncyclopediaTabs.h"
#include "game/ui/support/UISupport.h"

#include <algorithm>

namespace items {

void ArtefactDescriptionBlock::Set(const IArtefactShower::Rows& parameters) {
    // Without parameters the whole block goes. With 4 views and 2 parameters, views 2 and 3 are
    // off.
    Object().SetActive(!parameters.empty());
    for (std::size_t i = 0; i < _views.size(); ++i) {
        _views[i]->Object().SetActive(i < parameters.size());
        if (i < parameters.size()) _views[i]->Set(parameters[i].Value, parameters[i].Icon, parameters[i].Localization);
    }
}
void EncyclopediaRareBack::Set(int rare) {
    // The place in the list is the rarity: 2 lights the third back, and a number outside the list
    // lights none.
    for (int i = 0; const auto& each : _backs) each->SetActive(i++ == rare);
}

// --- Bookmarks ---

void EncyclopediaBookMarkButton::Awake() {
    UISimpleButton::Awake();
    _pressScale = 1;
    if (_back) _startX = _back->LocalPosition().x;
}
void EncyclopediaBookMarkButton::Select(bool on) {
    static constexpr float out = 28, seconds = 0.5f;
    // A repeated call doesn't start the slide again. On a fresh button Select(false) ends here too
    // and leaves it as the scene has it.
    if (on == _isSelect) return;
    _isSelect = on;
    _selected->SetActive(on);
    _deselected->SetActive(!on);
    // If Awake hasn't stored the place at rest, it must be read now, before the first slide moves
    // the back.
    if (!_startX) _startX = _back->LocalPosition().x;
    // Targets are counted from the place at rest, not the present one, so broken-off slides don't
    // add up: from 100 it goes to 72 and back to 100.
    GetWorld()
        .Get<engine::Tweens>()
        .MoveLocal(*_back, engine::Axis::X, on ? *_startX - out : *_startX, seconds)
        .SetEase(engine::Ease::Linear);
}
void EncyclopediaBookMarkButton::Click() {
    UISimpleButton::Click();
    _onClick(Type);
}

void EncyclopediaBookMarks::SetView(const std::vector<EncyclopediaBookMarksType>& types) {
    for (const auto& each : _bookmarks) each->Show(std::ranges::count(types, each->Type) > 0);
}
void EncyclopediaBookMarks::ListenOnClick(EncyclopediaBookMarkButton::OnType onClick) {
    _onClick = std::move(onClick);
    // Buttons report to OnClick and not straight to the listener, so the bookmark moves first.
    for (const auto& each : _bookmarks) each->Listen({this, &EncyclopediaBookMarks::OnClick});
}
void EncyclopediaBookMarks::OnClick(EncyclopediaBookMarksType type) {
    Select(type);
    _onClick(type);
}
void EncyclopediaBookMarks::Select(EncyclopediaBookMarksType type) {
    for (const auto& each : _bookmarks) each->Select(each->Type == type);
}

// --- The window ---

void EncyclopediaWindowView::Listen(engine::Callback<> onClose) {
    // Copied here before the move below; in the other order the button would get a moved-from
    // callback.
    _closeButton->Listen(onClose);
    ListenClose(std::move(onClose));
}
void EncyclopediaWindowView::Set(const std::string& name, const std::string& description, const std::string& icon) {
    _nameText->SetText(name);
    _descriptionText->SetText(description);
    ui::UISupport::SetSprite(_icon.Get(), icon);
}
void EncyclopediaWindowView::SetStars(int stars) { _starsView->Show(stars); }
void EncyclopediaWindowView::SetRare(int rare) {
    _rareView->Set(rare);
    _rareBackView->Set(rare);
}
void EncyclopediaWindowView::ShowBlock(EncyclopediaBookMarksType type, const Item& item, int rare, int artefactUnique) {
    // Inactive pages are included, as those not open are switched off and could not be found again
    // otherwise.
    for (auto* tab : Object().GetAllBelow<AbstractEncyclopediaTab>(engine::Inactive::Include)) {
        tab->Object().SetActive(tab->Type() == type);
        if (tab->Type() == type) tab->Set(item, rare, artefactUnique);
    }
}

}  // namespace items

COMPONENT(items::ArtefactDescriptionBlock)
COMPONENT(items::EncyclopediaRareBack)
COMPONENT(items::EncyclopediaBookMarkButton)
COMPONENT(items::EncyclopediaBookMarks)
COMPONENT(items::EncyclopediaWindowView)
