#pragma once
#include "engine/container/Container.h"
#include "engine/core/Fields.h"

#include <string>
#include <vector>

namespace app {
struct Snapshot;
}
namespace framework {
struct IDataService;
}

namespace craft {

class RecipeModel;

struct RecipeSaveValue {
    std::string Uid;
    bool IsStudied = false, IsAvailable = false, IsAttentionRequired = false;
    FIELDS(Uid, IsStudied, IsAvailable, IsAttentionRequired)
    bool operator==(const RecipeSaveValue&) const = default;
};

// How far the player is with each recipe. What the table no longer has stays in the save.
class RecipeSaveService final : public engine::Implements<> {
public:
    RecipeSaveService(framework::IDataService& store, app::Snapshot& snapshot);
    const RecipeSaveValue* TryGet(const std::string& uid) const;  // none before anything has changed
    void Set(const RecipeModel& recipe);                          // with the next save
    void Save();

private:
    void OnSnapshot();
    framework::IDataService& _store;
    std::vector<RecipeSaveValue> _recipes;
    bool _hasChanged = false;
};

}  // namespace craft
