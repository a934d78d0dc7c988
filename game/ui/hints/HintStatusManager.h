#pragma once
#include "engine/container/Container.h"
#include "game/ui/hints/HintStatusData.h"

#include <vector>

namespace app {
struct StatisticsAdd;
}
namespace framework {
class LocalizationManager;
}

namespace ui {

class HintStatusCenterView;
class HintStatusView;
class HintWithButtonView;
struct WindowOpened;

// Shows one small text box at a time, beside what it explains.
class HintStatusManager final : public engine::Implements<> {
public:
    using Arguments = std::vector<std::string>;
    HintStatusManager(HintStatusView* view, HintStatusCenterView* centerView, HintWithButtonView* viewButton,
                      app::StatisticsAdd& statisticsAdd, WindowOpened& windowOpened,
                      framework::LocalizationManager& localization);

    void Show(engine::Vector2 point, const std::string& uid, HintDirection direction, HintType type,
              HintViewType viewType, engine::Callback<> onClose, bool isNoCloseByPress = false) {
        ShowWithParameters(point, uid, direction, type, {}, {}, viewType, std::move(onClose), isNoCloseByPress);
    }
    void ShowWithParameters(engine::Vector2 point, const std::string& uid, HintDirection direction, HintType type,
                            const Arguments& header, const Arguments& text, HintViewType viewType,
                            engine::Callback<> onClose, bool isNoCloseByPress = false);
    void ShowHintButton(HintStatusData data, const Arguments& header = {}, const Arguments& text = {});
    void Close();

private:
    bool Init(const std::string& uid);  // false when that hint is open already
    void SetTexts(HintStatusData& data, HintType type, const Arguments& header, const Arguments& text) const;
    engine::Callback<> ThenHide(engine::Callback<> onClose);
    void OnClose();

    engine::Ref<HintStatusView> _view, _centerView, _viewButton, _iView;
    std::string _previous;
    app::StatisticsAdd& _statisticsAdd;
    WindowOpened& _windowOpened;
    framework::LocalizationManager& _localizationManager;
};

}  // namespace ui
