#pragma once
#include "engine/container/Container.h"
#include "game/app/save/SavedRecord.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/shop/advanced/AdvancedShopCells.h"
#include "game/shop/advanced/AdvancedShopData.h"

#include <string>
#include <vector>

namespace ads {
class AdvertiseShow;
struct IVideoWatchSaver;
}  // namespace ads
namespace engine {
class Random;
}
namespace loot {
class DropContainersData;
}
namespace ui {
class WindowsController;
}

namespace shop {

class AdvancedShopHelper;
class AdvancedShopLootBoxesBuyer;
class AdvancedShopManager;
class FundedBoxContainer;
class FundedBoxShop;
class LootBoxes;
class MailManager;
class ProductFabric;

// The thing that a cell promises for a video. It is drawn once and stays.
struct AdvancedShopDefinedVideoValue {
    std::string Uid;
    items::ItemForAdd Item;
    FIELDS(Uid, Item)
    bool FromText(std::string_view json) { return engine::FromJson(json, *this); }  // as older versions kept it
    bool operator==(const AdvancedShopDefinedVideoValue&) const = default;
};
struct AdvancedShopDefinedVideoValues {
    std::vector<AdvancedShopDefinedVideoValue> List;
    FIELDS(List)
    bool operator==(const AdvancedShopDefinedVideoValues&) const = default;
};

struct AdvancedShopPanelManagerNeeds {
    using FromContainer = void;
    app::SavedRecord<AdvancedShopDefinedVideoValues, "defined.video.cells.save"> _defined;
    AdvancedShopData& _shopData;
    AdvancedShopManager& _manager;
    AdvancedShopHelper& _helper;
    AdvancedShopLootBoxesBuyer& _lootBoxesBuyer;
    FundedBoxShop& _fundedBoxShop;
    FundedBoxContainer& _fundedBoxContainer;
    ProductFabric& _products;
    MailManager& _mailManager;
    loot::DropContainersData& _dropContainers;
    IStopTimers& _stopTimers;
    ads::IVideoWatchSaver& _videoWatchSaver;
    ads::AdvertiseShow& _advertiseShow;
    ui::WindowsController& _windows;
    engine::Random& _random;
};

// Knows what each cell beside the recipes shows, and what a tap on it does.
class AdvancedShopPanelManager final : public engine::Implements<>, AdvancedShopPanelManagerNeeds {
public:
    explicit AdvancedShopPanelManager(AdvancedShopPanelManagerNeeds needs)
        : AdvancedShopPanelManagerNeeds(std::move(needs)) {}
    AdditionalCellData Fill(const AdvancedShopCellValue& cell);
    // `refresh` is called when the cell has to show something else.
    void OnBuy(const std::string& cellUid, const engine::Callback<>& refresh);

private:
    static constexpr int MAX_VIDEO = 3;
    items::ItemForAdd GetMyItem(const std::string& product);
    void ShowCountedVideo(const std::string& product, const engine::Callback<>& refresh);
    void BeginAnew(const std::string& product);  // the product's videos count from 0, and it rests
};

}  // namespace shop
