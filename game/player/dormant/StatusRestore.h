/*
 * Declares a service with one entry point, Ask, which goes through a question and a video before
 * anything is restored. Both steps answer by callback, so Ask returns long before there's a
 * result, and callers get no word of it.
 */
#pragma once
#include "engine/container/Container.h"
#include "game/framework/observables/Observable.h"
#include "game/ui/popups/YesNoPopup.h"
#include "game/ui/windows/WindowsController.h"

namespace ads {
class AdvertiseShow;
class AnalyticsRaft;
}  // namespace ads
namespace building {
class ReplaceSignals;
}

namespace player {

class PlayerStatus;
struct ICharacteristicManager;
struct IStatus;

// Kept apart from the controller and observers, which the constructor needs just once.
struct StatusRestoreNeeds {
    using FromContainer = void;
    PlayerStatus& _statuses;
    ICharacteristicManager& _characteristics;
    ads::AdvertiseShow& _advertiseShow;
    ads::AnalyticsRaft& _analytics;
    building::ReplaceSignals& _replaceSignals;
};

// Offers something to eat or to drink for a video.
class StatusRestore final : public engine::Implements<>, StatusRestoreNeeds {
public:
    StatusRestore(StatusRestoreNeeds needs, ui::WindowsController& windows, framework::ObserverManager& observers);
    void Ask(const std::string& status);  // "Hunger" or "Thirst"

private:
    void ShowVideo(IStatus& status);
    const ui::OpenSignal<ui::YesNoPopupManagerData> _question;
    // Shared, so the observer lives at least as long as this service.
    const std::shared_ptr<framework::IObserverLite<bool>> _isUseActivity;
};

}  // namespace player
