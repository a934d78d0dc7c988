#include "game/ui/hints/HintStatusManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/Transform.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/hints/HintStatusView.h"
#include "game/ui/windows/OpenedSignals.h"

namespace ui {
namespace {

std::string Filled(const std::string& text, const HintStatusManager::Arguments& arguments) {
    return arguments.empty() ? text : engine::Format(text, arguments);
}

}  // namespace

HintStatusManager::HintStatusManager(HintStatusView* view, HintStatusCenterView* centerView,
                                     HintWithButtonView* viewButton, app::StatisticsAdd& statisticsAdd,
                                     WindowOpened& windowOpened, framework::LocalizationManager& localization)
    : _view(view),
      _centerView(centerView),
      _viewButton(viewButton),
      _statisticsAdd(statisticsAdd),
      _windowOpened(windowOpened),
      _localizationManager(localization) {}

bool HintStatusManager::Init(const std::string& uid) {
    if (!_iView || (_iView->Object().Active() && _previous == uid)) return false;
    _previous = uid;
    _iView->Show();
    return true;
}

void HintStatusManager::SetTexts(HintStatusData& data, HintType type, const Arguments& header,
                                 const Arguments& text) const {
    const bool isItem = type == HintType::Item;
    data.Header = isItem ? _localizationManager.Get(data.LocalKey, "Name")
                         : _localizationManager.Get("Hint.Header", data.LocalKey);
    data.Text = isItem ? _localizationManager.Get(data.LocalKey, "Description")
                       : _localizationManager.Get("Hint.Text", data.LocalKey);
    if (data.Header != framework::LocalizationManager::EXEPTION) data.Header = Filled(data.Header, header);
    data.Text = Filled(data.Text, text);
}

engine::Callback<> HintStatusManager::ThenHide(engine::Callback<> onClose) {
    return {this, [onClose = std::move(onClose), view = _iView] {
                onClose();
                if (view) view->Object().SetActive(false);
            }};
}

void HintStatusManager::ShowWithParameters(engine::Vector2 point, const std::string& uid, HintDirection direction,
                                           HintType type, const Arguments& header, const Arguments& text,
                                           HintViewType viewType, engine::Callback<> onClose, bool isNoCloseByPress) {
    _iView = viewType == HintViewType::Center             ? _centerView
             : viewType == HintViewType::CenterWithButton ? _viewButton
                                                          : _view;
    if (!Init(uid)) return;
    HintStatusData data;
    data.Uid = data.LocalKey = uid;
    data.Point = point;
    data.Direction = direction;
    data.IsNoCloseByPress = isNoCloseByPress;
    data.OnClose = ThenHide(std::move(onClose));
    SetTexts(data, type, header, text);
    data.WithHeader = data.Header != framework::LocalizationManager::EXEPTION;
    _iView->Show(std::move(data), {});
}

void HintStatusManager::ShowHintButton(HintStatusData data, const Arguments& header, const Arguments& text) {
    _iView = _viewButton;
    data.OnClose = ThenHide(std::move(data.OnClose));
    data.VideoButtonText = engine::Upper(_localizationManager.Get("Hint.Text", data.LocalKey + ".Video"));
    if (!Init(data.LocalKey)) return;
    SetTexts(data, HintType::Status, header, text);
    const std::string uid = data.Uid;
    _iView->Show(std::move(data), {this, &HintStatusManager::OnClose});
    _statisticsAdd.Fire("hint.click." + uid, 1);
    _windowOpened.Fire(engine::TypeOf(*_iView).Name(), true);
    _iView->GetTransform().SetLastSibling();
}

void HintStatusManager::OnClose() {
    _statisticsAdd.Fire("hint.close", 1);
    if (_viewButton) _windowOpened.Fire(engine::TypeOf(*_viewButton).Name(), false);
}

void HintStatusManager::Close() {
    if (!_iView || !_iView->Object().Active()) return;
    _iView->Object().SetActive(false);
    _iView->Unshow();
}

}  // namespace ui

SERVICE(ui::HintStatusManager)
