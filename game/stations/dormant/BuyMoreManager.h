#pragma once
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowManager.h"

#include <string>
#include <vector>

namespace ads {
class AdvertiseShow;
}
namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}

namespace stations {

class ProcessesManager;
struct ProcessTimer;

// "2 hours", "3 days".
std::string HoursOrDays(const framework::LocalizationManager& localization, int seconds);

// An offer: its time, and what it costs. 0 is a video.
class BuyMoreButton final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _video, _money, _price, _time)
    void Set(const std::string& time, int cost);

private:
    engine::Ref<engine::SceneObject> _video, _money;
    engine::Ref<engine::Text> _price, _time;
};

class BuyMoreView final : public ui::SlidingWindowPrefab {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS_AFTER(ui::SlidingWindowPrefab, _buttons, _close)
    void SetOffers(const std::vector<ProcessTimer>& offers);  // as many as there are buttons
    void Listen(engine::Callback<int /*offer*/> onClick, engine::Callback<> onClose);
    void Unlisten() override;

private:
    framework::LocalizationManager* _localization = nullptr;
    std::vector<engine::Ref<BuyMoreButton>> _buttons;
    engine::Ref<ui::UISimpleButton> _close;
};

// Sells one process more for some hours. Nothing opens it yet.
class BuyMoreManager final : public engine::Extends<ui::WindowManager<BuyMoreView>, ui::IPopUp> {
public:
    BuyMoreManager(BuyMoreView* view, ProcessesManager& processes, ads::AdvertiseShow& advertiseShow)
        : Extends(view), _processes(processes), _advertiseShow(advertiseShow) {}
    void Listen() override;

private:
    void OnClick(int offer);
    ProcessesManager& _processes;
    ads::AdvertiseShow& _advertiseShow;
};

}  // namespace stations
