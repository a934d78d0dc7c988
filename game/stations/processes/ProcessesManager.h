#pragma once
#include "engine/container/Requests.h"
#include "game/app/save/SavedRecord.h"
#include "game/money/dublons/DublonSignals.h"

#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace app {
class GameTimer;
struct EndGameTimer;
}  // namespace app
namespace building {
class ReplaceSignals;
}
namespace framework {
class BaseTimeProvider;
}
namespace money {
struct ISubscriptionState;
}
namespace ui {
struct OnBack;
}

namespace stations {

class ProcessesExtendedManager;
class StationInstance;
struct ISequenceStationManager;
struct ProcessTimer;
struct ProcessesSettings;

struct PurchasedProcesses {
    int Id = 0;  // the offer's place in the settings
    int TimerId = 0;
    FIELDS(Id, TimerId)
    bool operator==(const PurchasedProcesses&) const = default;
};
struct ProcessesManagerData {
    int Max = 0;
    std::vector<PurchasedProcesses> PurchasedIds;
    FIELDS(Max, PurchasedIds)
    bool operator==(const ProcessesManagerData&) const = default;
};

struct ProcessesManagerNeeds {
    using FromContainer = void;
    app::SavedRecord<ProcessesManagerData, "data.processes"> _data;
    ProcessesSettings& _settings;
    ProcessesExtendedManager& _extended;
    engine::Lazy<ISequenceStationManager> _queue;
    app::GameTimer& _gameTimer;
    app::EndGameTimer& _endGameTimer;
    building::ReplaceSignals& _replaceSignals;
    money::DublonSignals _dublons;
    money::ISubscriptionState& _subscription;
    ads::AnalyticsRaft& _analytics;
    ui::OnBack& _onBack;
    framework::BaseTimeProvider& _time;
};

// How many stations may work at once. It counts those that were at work when they came; one that begins in play counts
// from the next start on.
class ProcessesManager final : public engine::Implements<engine::IInitializable>, ProcessesManagerNeeds {
public:
    explicit ProcessesManager(ProcessesManagerNeeds needs) : ProcessesManagerNeeds(std::move(needs)) {}
    void Initialize() override;

    void AddProcess(StationInstance& station);
    void RemoveProcess(StationInstance& station);
    bool IsLimit();  // no more may begin
    bool IsAtWork(StationInstance& station);

    int GetCurrent() const { return static_cast<int>(_running.size()); }
    int GetMax() const { return _data->Max; }
    int GetStartMax() const;  // without what was bought for a time
    const std::vector<PurchasedProcesses>& GetPurchasedProcesses() const { return _data->PurchasedIds; }
    int GetMaxFinish() const;  // with so many no more are sold
    const std::vector<ProcessTimer>& GetOffers() const;
    void ListenRefresh(engine::Callback<int /*current*/, int /*max*/> onRefresh) {
        _refreshed.Listen(std::move(onRefresh));
    }
    void BuyProcess(int index);  // one more, for a time

private:
    void RefreshProcesses();
    void OnEndTimer(int timer);
    void OnPaid(int index);
    void DropFinished();
    void ShrinkExtended();
    void Save();

    std::vector<engine::Ref<StationInstance>> _running;
    engine::Signal<int, int> _refreshed;
};

}  // namespace stations
