#include "game/shop/advanced/AdvancedShopCells.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/shop/bank/SlotView.h"
#include "game/shop/cells/AdaptiveHintCell.h"
#include "game/ui/support/UISupport.h"

namespace shop {

void AdvancedShopCell::Listen(engine::Callback<> click) { _buttons->Listen(std::move(click)); }

void AdvancedShopCell::Set(AdditionalCellData data) {
    _data = std::move(data);
    _timer.Uid = _data.StopTimer;
    ui::UISupport::SetSprite(_icon.Get(), _data.Icon);
    _headerText->Set(_data.Header);
    _descriptionText->Object().SetActive(!_data.Description.empty());
    if (!_data.Description.empty()) _descriptionText->Set(_data.Description);
    for (std::size_t i = 0; i < _slots.size(); ++i) {
        _slots[i]->Show(i < _data.Items.size());
        if (i >= _data.Items.size()) continue;
        _slots[i]->Set(_data.Items[i]);
        _slots[i]->SelectHint(_data.Items[i].Kind, _data.Items[i].Uid);
    }
    _additionalItems->SetText(
        _data.Items.size() > _slots.size() ? engine::Format("+{0}", _data.Items.size() - _slots.size()) : "");
    ShowButton();
}

void AdvancedShopCell::ShowButton() {
    _isWaiting = _timer.GetTicksToUpdate() > 0;
    if (_isWaiting)
        _buttons->ShowWaiting(&_timer);
    else if (!_data.Price.empty())
        _buttons->ShowPrice("", _data.Price, _data.OldPrice, _data.Discount);
    else if (_data.VideoCount < _data.MaxVideo)
        _buttons->ShowVideo(_data.VideoCount, _data.MaxVideo);
    else if (_data.MaxVideo)
        _buttons->ShowFree();
    else
        _buttons->ShowLook();
}
void AdvancedShopCell::Update() {
    if (_isWaiting && _timer.GetTicksToUpdate() <= 0) ShowButton();
}

}  // namespace shop

COMPONENT(shop::AdvancedShopCell)
