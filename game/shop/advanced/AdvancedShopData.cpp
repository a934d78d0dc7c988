#include "game/shop/advanced/AdvancedShopData.h"

#include "engine/core/Find.h"
#include "game/framework/tables/Table.h"

namespace shop {

const AdvancedShopCellValue* AdvancedShopData::FindCell(const std::string& uid) const {
    for (const auto* rubrics : {&_data, &_craftData})
        for (const AdvancedShopRubricValue& rubric : *rubrics)
            if (const auto* cell = engine::FindBy(rubric.Cells, &AdvancedShopCellValue::Uid, uid)) return cell;
    return nullptr;
}

}  // namespace shop

TABLE(shop::AdvancedShopData, "AdvancedShopData")
