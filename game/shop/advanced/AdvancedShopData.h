#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Life.h"

#include <string>
#include <vector>

namespace shop {

// The kinds of cells, which decide what a tap does. Most sell their product for money; a separator is only a line.
ENUM(AdvancedShopCellType, Big, Horizontal, CoinsVertical, LootBox, FundedBox, NotDefined, SuperBox, HorizontalVideo,
     ExpVertical, CraftBig, CraftOneItem, VideoLootBox, DefinedHorizontalVideo, VideoBig, VerticalSeparator, SmallCell,
     MediumCell, SmallCellVideo, VerticalCoinsEliteCell)

ENUM(AdvancedShopRibbonType, Off, Hit, Limited, Sale, Free, BonusForFirst)

struct AdvancedShopCellValue {
    std::string PurchaseUid;  // a row of IAPsDataBase
    std::string Uid;          // of the cell itself
    AdvancedShopCellType Type = AdvancedShopCellType::NotDefined;
    AdvancedShopRibbonType Ribbon = AdvancedShopRibbonType::Off;
    FIELDS(PurchaseUid, Uid, Type, Ribbon)
};
struct AdvancedShopRubricValue {
    std::string Uid, Icon;
    std::vector<AdvancedShopCellValue> Cells;
    FIELDS(Uid, Icon, Cells)
};

// What is sold beside the recipes: a rubric for each of their groups; and in a shop of its own.
class AdvancedShopData final : public engine::Trackable {
public:
    FIELDS(_data, _craftData)
    const std::vector<AdvancedShopRubricValue>& GetAll() const { return _data; }
    const std::vector<AdvancedShopRubricValue>& GetCraftAll() const { return _craftData; }
    const AdvancedShopCellValue* FindCell(const std::string& uid) const;

private:
    std::vector<AdvancedShopRubricValue> _data, _craftData;
};

}  // namespace shop
