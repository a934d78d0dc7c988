/*
 * Declares the popup that sells a cell, in three layers. A block view holds the buttons and prices
 * for one type of cell, the window view holds the blocks and shows the one asked for, and the
 * manager ties the chosen block to payments and videos. The manager's state is the current offer
 * and the current block, both set by Open, which has to run before Listen for the block's buttons
 * to work.
 */
#pragma once
#include "game/items/cellpurchase/VideoOrDublonsExtendedValue.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/ui/windows/WindowManager.h"

#include <vector>

namespace ads {
class AdvertiseShow;
struct IVideoWatchSaver;
}  // namespace ads
namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}
namespace money {
enum class CoinsType;
struct CoinsSub;
}  // namespace money
namespace ui {
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace items {

// The words and buttons for one kind of cell.
class VideoOrDublonsExtendedBlockView final : public engine::Component {
public:
    FIELDS(TypeWindow, _buyButton, _videoButton, _ferriteButton, _softButton, _costText, _videoWatchText,
           _costFerriteText, _costSoftText)
    VideoOrDublonsTypeWindow TypeWindow = VideoOrDublonsTypeWindow::OpenInventoryCell;
    void Listen(engine::Callback<> onBuy, engine::Callback<> onVideo, engine::Callback<> onFerrite,
                engine::Callback<> onSoft);
    // Tests all four buttons, so a block that lacks the optional ones can be released too.
    void Unlisten();
    // The watched text is passed in ready made, since the view knows neither the counter nor the
    // language.
    void Set(const VideoOrDublonsExtendedValue& value, const std::string& videosWatched);

private:
    // _buyButton and _videoButton are required, as Listen uses them untested; the other two may be
    // missing.
    engine::Ref<ui::UISimpleButton> _buyButton, _videoButton, _ferriteButton, _softButton;
    engine::Ref<engine::Text> _costText, _videoWatchText, _costFerriteText, _costSoftText;
};

class VideoOrDublonsBaseWindowView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _closeButton, _blocks)
    // None, and a line in the log, if there is no block of that type.
    VideoOrDublonsExtendedBlockView* SetBlock(VideoOrDublonsTypeWindow type);
    void Listen(engine::Callback<> onClose);
    void Unlisten() override;

private:
    engine::Ref<ui::UISimpleButton> _closeButton;
    // Entries must not be empty: SetBlock reads the type of each without a test.
    std::vector<engine::Ref<VideoOrDublonsExtendedBlockView>> _blocks;
};

// Bundles what the manager needs, so that its constructor takes one argument for all of it. The
// manager inherits this privately and uses the members as its own.
struct VideoOrDublonsExtendedManagerNeeds {
    using FromContainer = void;
    ui::WindowsController& _windows;
    ads::AdvertiseShow& _advertiseShow;
    ads::IVideoWatchSaver& _watchSaver;
    money::DublonSignals _dublonSignals;
    money::CoinsSub& _coinsSub;
    framework::LocalizationManager& _localization;
};

// Offers one more cell of anything, for money or videos. Who has paid gets it, also when the answer comes late.
class VideoOrDublonsExtendedManager final : public engine::Extends<ui::WindowManager<VideoOrDublonsBaseWindowView>,
                                                                   ui::IPopUp, ui::IOpen<VideoOrDublonsExtendedValue>>,
                                            VideoOrDublonsExtendedManagerNeeds {
public:
    VideoOrDublonsExtendedManager(VideoOrDublonsBaseWindowView* view, VideoOrDublonsExtendedManagerNeeds needs)
        : Extends(view), VideoOrDublonsExtendedManagerNeeds(needs) {}
    void Open(VideoOrDublonsExtendedValue value) override;
    void Listen() override;
    void Unlisten() override;

private:
    // Can be called again while the window is open, as after a video that didn't complete the
    // count. Does nothing without a block.
    void SetView();
    // Call it when a payment starts, not when it succeeds: it copies OnBuy at that moment.
    engine::Callback<> Paid();
    void OnBuy();
    void OnCoins(money::CoinsType type, int cost);
    void OnVideo();
    // Null when the window has no block of the offer's type; the methods that use it test for
    // that.
    engine::Ref<VideoOrDublonsExtendedBlockView> _block;
    // Replaced by each Open, so callbacks that can come late must copy what they need from it.
    VideoOrDublonsExtendedValue _value;
};

}  // namespace items
