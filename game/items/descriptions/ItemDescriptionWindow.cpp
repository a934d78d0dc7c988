#include "game/items/descriptions/ItemDescriptionWindow.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Tween.h"
#include "game/items/artefacts/RareTextView.h"
#include "game/items/descriptions/DescriptionBlocks.h"
#include "game/items/descriptions/TransparentClick.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowLayers.h"

#include <algorithm>

namespace items {

static constexpr float fadeTime = 0.33f;

void ItemDescriptionHeaderPlace::SetTexts(const std::string& header, const std::string& description, int rare) {
    _headerLabel->SetText(header);
    _infoLabel->SetText(description);
    _rare->Object().SetActive(rare > 0);
    if (rare > 0) _rare->Set(rare);
}
void ArtefactDescriptionHeaderPlace::SetState(bool isBroken, bool needDefine) {
    _artefactBrokenState->SetActive(isBroken);
    _artefactUnDefinedState->SetActive(!isBroken && needDefine);
    _artefactDefinedState->SetActive(!isBroken && !needDefine);
}

void ItemDescriptionWindow::Listen(engine::Callback<> onClose, engine::Callback<> onUse, engine::Callback<> onInfo) {
    _onClose = onClose;
    _closeBackground->Listen({this, &ItemDescriptionWindow::AnimateCanvasGroupOnClose},
                             {this, [this] { _rect->Object().SetActive(false); }});
    _paper->Listen({this, [this] { _closeBackground->Click(); }});
    _useButton->Listen(std::move(onUse));
    _infoButton->Listen(std::move(onInfo));
    ListenClose(std::move(onClose));
}
void ItemDescriptionWindow::Unlisten() {
    _closeBackground->Unlisten();
    _paper->Unlisten();
    _infoButton->Unlisten();
    _useButton->Unlisten();
}

void ItemDescriptionWindow::SetTexts(const std::string& header, const std::string& description, bool isArtefact,
                                     int rare) {
    _ordinaryHeader->Object().SetActive(!isArtefact);
    _artefactHeader->Object().SetActive(isArtefact);
    ItemDescriptionHeaderPlace& shown = isArtefact ? *_artefactHeader : *_ordinaryHeader;
    shown.SetTexts(header, description, rare);
}
void ItemDescriptionWindow::SetArtefactState(bool isBroken, bool needDefine) {
    _artefactHeader->SetState(isBroken, needDefine);
}
AbstractItemDescriptionBlock* ItemDescriptionWindow::ShowBlock(const ItemDescriptionValue& value) {
    AbstractItemDescriptionBlock* shown = nullptr;
    for (auto* block : Object().GetAllBelow<AbstractItemDescriptionBlock>(engine::Inactive::Include)) {
        const bool isFirst = !shown && block->Fits(*value.Item);
        if (isFirst) shown = block;
        block->Show(isFirst);
        if (isFirst) block->Set(value);
    }
    return shown;
}
void ItemDescriptionWindow::ShowUseButton(bool on) { _useButton->Object().SetActive(on); }
void ItemDescriptionWindow::SetUseButtonText(const std::string& text) { _useButtonText->SetText(text); }
void ItemDescriptionWindow::ShowInfoButton(bool on) { _infoButton->Object().SetActive(on); }
void ItemDescriptionWindow::ShowLines(bool on) { _lines->SetActive(on); }

void ItemDescriptionWindow::AnimateCanvasGroupOnOpen() {
    _rect->Object().SetActive(true);
    _fade.Kill();
    _rect->Get<engine::HitTester>()->SetEnabled(true);
    _cnvsGroup->SetAlpha(0);
    _fade = GetWorld().Get<engine::Tweens>().Fade(*_cnvsGroup, 1, fadeTime).SetEase(engine::Ease::Linear);
}
void ItemDescriptionWindow::AnimateCanvasGroupOnClose() {
    _fade.Kill();
    _rect->Get<engine::HitTester>()->SetEnabled(false);  // what fades away is in nobody's way
    Parked();
    _fade = GetWorld().Get<engine::Tweens>().Fade(*_cnvsGroup, 0, fadeTime).SetEase(engine::Ease::Linear);
    _fade.OnEnd(this, [this] { std::exchange(_onClose, {})(); });
}

// --- Its place ---

void ItemDescriptionWindow::LateUpdate() {
    ui::SlidingWindowPrefab::LateUpdate();
    if (!Object().ActiveInScene()) return;
    if (_element && _element->Object().ActiveInScene()) return Place();
    std::exchange(_onClose, {})();
}

// Above the element, or beside it where there is no room. Below are the window's buttons, which it leaves free.
void ItemDescriptionWindow::Place() {
    static constexpr float border[] = {0.1f, 0.15f}, buttons = 0.35f, gap = 24;
    const float scale = _hudInterface->Scale();
    const engine::Vector2 size = _rect->Size() * scale;
    const engine::Vector2 limit{_hudInterface->Width() * 0.5f * (1 - border[0]) * scale,
                                _hudInterface->Height() * 0.5f * (1 - border[1]) * scale};
    const auto corners = _element->Corners();
    const engine::Vector3 topLeft = corners[1], topRight = corners[2];
    const bool fitsAbove = topLeft.y + size.y < limit.y, fitsRight = corners[3].x + size.x < limit.x;

    engine::Vector3 place = fitsRight == fitsAbove ? topLeft : topRight;  // of the popup's upper left corner
    const float space = gap * scale;
    if (fitsAbove) place.y += size.y + space;
    if (!fitsRight)
        place.x -= size.x + space;
    else if (!fitsAbove)
        place.x += space;
    const float lowest = -_hudInterface->Height() * 0.5f * (1 - buttons) * scale;
    place.y = std::min(std::max(place.y, lowest + size.y), limit.y);
    _rect->SetPosition(place);
    ShowPointer(fitsAbove ? (fitsRight ? 0 : 4) : (fitsRight ? 2 : 3), _element->Center().y);
}
// A pointer to the side stands at the height of the element's middle, wherever the popup found room.
void ItemDescriptionWindow::ShowPointer(int place, float height) {
    for (const ItemDescriptionPointers& each : _pointers) {
        each.Pointer->SetActive(each.Direction == place);
        engine::Rectangle& pointer = *each.Pointer->GetRectangle();
        if (each.Direction == place && (place == 2 || place == 3))
            pointer.SetPosition(pointer.Position() + engine::Vector3{0, height - pointer.Center().y, 0});
    }
}

}  // namespace items

COMPONENT(items::ItemDescriptionHeaderPlace)
COMPONENT(items::ArtefactDescriptionHeaderPlace)
COMPONENT(items::ItemDescriptionWindow)
