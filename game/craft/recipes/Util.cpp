#include "game/craft/recipes/Util.h"

#include "game/app/save/SaveFlags.h"
#include "game/craft/recipes/BlockRecipesService.h"
#include "game/items/table/Item.h"
#include "game/quests/core/QuestsChecker.h"

#include <algorithm>

namespace craft {

bool Util::IsTutorialFreeBuild(const std::string& item) {
    return app::SaveFlags::SandboxEnabled || std::ranges::count(quests::QuestsChecker::FreeBuilding(), item) ||
           BlockRecipesService::IsFree(item);
}
bool Util::IsBuilding(const items::Item& item) {
    using enum items::ThingClass;
    return item.Kind == Build || IsForGround(item);
}
bool Util::IsForGround(const items::Item& item) {
    using enum items::ThingClass;
    return item.Kind == ExtendedBuild || item.Kind == ExtendedBuildExtractor;
}
bool Util::IsEnough(const std::vector<RequirementValue>& requirements) {
    return std::ranges::all_of(requirements, [](const auto& each) { return each.CurrAmount >= each.Amount; });
}

}  // namespace craft
