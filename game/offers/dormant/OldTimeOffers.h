#pragma once
// How offers that end were made before: a table, a picture for each, and one button with the time that is left.

#include "engine/container/Container.h"
#include "game/framework/tables/Table.h"
#include "game/ui/widgets/PriceButtons.h"
#include "game/ui/windows/Panels.h"

namespace framework {
class BaseTimeProvider;
}

namespace offers {

ENUM(TimeOfferType, Once, EveryEvent)

struct TimeOffer {
    std::string ShopUid;
    int Duration = 0;        // minutes
    std::string StartEvent;  // of the statistics
    TimeOfferType Type = TimeOfferType::Once;
    std::int64_t ActivateTime = 0;  // ticks
    std::string Icon;
    FIELDS(ShopUid, Duration, StartEvent, Type, ActivateTime, Icon)
};
class TimeOffersData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_data)
    void Clear() override { _data.clear(); }
    const std::vector<TimeOffer>& Get() const { return _data; }

private:
    std::vector<TimeOffer> _data;
};

struct TimeOfferGraphic {
    std::string ShopUid, Icon, WindowName;
    FIELDS(ShopUid, Icon, WindowName)
};
class TimeOffersGraphics final : public engine::Trackable {
public:
    FIELDS(_data)
    const TimeOfferGraphic* Get(const std::string& uid) const;  // the first for an unknown one

private:
    std::vector<TimeOfferGraphic> _data;
};

class TimeOfferHelper final : public engine::Implements<> {
public:
    explicit TimeOfferHelper(framework::BaseTimeProvider& time) : _time(time) {}
    std::int64_t GetRemainingTime(const TimeOffer& offer) const;  // ticks; below 0 when it is over

private:
    framework::BaseTimeProvider& _time;
};

class TimeOfferIconPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _button)
    void Set(const TimeOffer& offer, std::int64_t remaining);

private:
    engine::Ref<ui::TimeOfferButton> _button;
};

}  // namespace offers
