#pragma once
#include "engine/time/Value.h"
#include "game/loot/containers/CloseDropPopup.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

namespace ads {
class AdvertiseShow;
class AnalyticsRaft;
}  // namespace ads
namespace app {
struct RemoveItem;
}
namespace engine {
class Random;
}
namespace items {
class BackpackManager;
class Items;
struct TryRemoveItems;
}  // namespace items
namespace world {
class HeldKeys;
}

namespace loot {

class Container;
class DropContainerManager;
class DropContainersData;
struct IDropGenerator;

struct CloseDropPopupManagerNeeds {
    using FromContainer = void;
    ui::WindowsController& _windows;
    DropContainerManager& _containers;
    items::Items& _items;
    ads::AdvertiseShow& _advertiseShow;
    items::TryRemoveItems& _tryRemoveItems;
    app::RemoveItem& _removeItem;
    money::DublonSignals _dublons;
    DropContainersData& _table;
    IDropGenerator& _generator;
    ads::AnalyticsRaft& _analytics;
    engine::Random& _random;
    world::HeldKeys& _keys;
};

// A locked container: what it may hold, and how it is opened, by a key, dublons or videos. What opens it is paid and
// noted in one frame, for the container that was asked, however late the answer comes.
class CloseDropPopupManager final : public engine::Extends<ui::WindowManager<CloseDropPopup>, ui::IPopUp>,
                                    CloseDropPopupManagerNeeds {
public:
    static constexpr const char* ITEM_FOR_OPEN = "Key";

    CloseDropPopupManager(CloseDropPopup* view, CloseDropPopupManagerNeeds needs);
    void Show() override;
    void Listen() override;
    void Hide(engine::Callback<> onComplete) override;
    const engine::Stream<Container&>& OnOpenCommand() const { return _onOpenCommand; }

private:
    struct Asked {
        engine::Ref<loot::Container> Container;
        engine::Ref<engine::SceneObject> Object;
    };
    void OnKey();
    void OnDublon();
    void OnVideo();
    void OnVideoSeen(const Asked& asked);
    void OnSuccess(const Asked& asked, const std::string& openType);

    Asked _current;
    bool _isShown = false;
    int _maxVideo = 0;
    ui::OpenSignal<std::string> _backpack;
    engine::Stream<Container&> _onOpenCommand;
};

}  // namespace loot
