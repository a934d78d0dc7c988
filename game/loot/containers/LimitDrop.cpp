#include "game/loot/containers/LimitDrop.h"

#include "engine/core/Find.h"

namespace loot {

int LimitDrop::GetLimit(const std::string& item) const {
    const auto* row = engine::FindBy(_limits, &items::ItemForAdd::Uid, item);
    return row ? row->Quantity : -1;
}

}  // namespace loot

TABLE(loot::LimitDrop, "LimitDrop")
