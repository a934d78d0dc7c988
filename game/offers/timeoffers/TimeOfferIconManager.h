#pragma once
#include "engine/gui/Text.h"
#include "game/offers/timeoffers/TimeOfferSet.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/Panels.h"

namespace app {
class ResourceManager;
}
namespace engine {
class Clock;
}
namespace ui {
class WindowsController;
}

namespace offers {

// A button that shows the running time offers by turns, each with the time that is left. Some have no icon.
class TimeOfferIconView final : public ui::AbstractPanel {
public:
    void Inject(engine::Container& di, app::ResourceManager& resources, const engine::Clock& clock) {
        _di = &di;
        _resources = &resources;
        _clock = &clock;
    }
    FIELDS_AFTER(ui::AbstractPanel, _button, _iconPlace, _showTimer, _offerSwitchDelay)
    ui::UISimpleButton& Button() const { return *_button; }
    void SetOffers(const std::vector<TimeOfferSet::Offer>& offers);
    void Switch(const TimeOfferSet::Offer& offer);  // nothing for one without an icon
    TimeOfferSet::Offer Shown() const { return _icons.empty() ? nullptr : _icons[_current].Offer; }

private:
    struct TimeOfferIcon {
        TimeOfferSet::Offer Offer;
        engine::Ref<engine::SceneObject> Object;
    };
    void Update() override;
    void Show(std::size_t index);
    void ShowTime();

    engine::Container* _di = nullptr;
    app::ResourceManager* _resources = nullptr;
    const engine::Clock* _clock = nullptr;
    engine::Ref<ui::UISimpleButton> _button;
    engine::Ref<engine::SceneObject> _iconPlace;
    engine::Ref<engine::Text> _showTimer;
    std::vector<TimeOfferIcon> _icons;
    std::size_t _current = 0;
    float _offerSwitchDelay = 3, _switchTimer = 0;  // seconds
    int _shownTime = -1;
};

struct TimeOfferIconManagerNeeds {
    using FromContainer = void;
    TimeOfferSet& _offers;
    ui::WindowsController& _windows;
};

// Keeps that button on the HUD, and on the map of the areas while that covers the HUD.
class TimeOfferIconManager final : public engine::Extends<ui::PanelManager<TimeOfferIconView>>,
                                   TimeOfferIconManagerNeeds {
public:
    TimeOfferIconManager(TimeOfferIconView* view, TimeOfferIconManagerNeeds needs);
    std::string Uid() const override { return "TimeOfferIcon"; }
    void Listen() override;
};

}  // namespace offers
