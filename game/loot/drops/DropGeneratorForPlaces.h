#pragma once
#include "engine/container/Container.h"
#include "game/loot/drops/IDropGenerator.h"

#include <vector>

namespace app {
struct CloseDropContainer;
struct Snapshot;
}  // namespace app
namespace world {
struct ILocationInteractionsProxy;
}

namespace loot {

class DropContainerManager;
class DropContainersData;
class DropGeneratorSaver;

struct DropGeneratorForPlacesNeeds {
    using FromContainer = void;
    DropContainersData& _table;
    DropContainerManager& _containers;
    DropGeneratorSaver& _saver;
    world::ILocationInteractionsProxy& _interactions;
    app::CloseDropContainer& _onClose;
    app::Snapshot& _snapshot;
};

// Draws what the containers of a place hold at the first visit. Later they are as the player left them, even if he
// ended the game with one open.
class DropGeneratorForPlaces final : public engine::Implements<IDropGenerator>, DropGeneratorForPlacesNeeds {
public:
    explicit DropGeneratorForPlaces(DropGeneratorForPlacesNeeds needs);
    void Generate(DropContainerComponent& spot, const std::string& location) override;
    void Generate(engine::SceneObject& root, const std::string& location) override;
    void Destroy() override;
    void SetDropContainerState(engine::SceneObject& object, const Container& container) override;

private:
    void Save(engine::SceneObject& object, const Container& container);
    void OnClose(engine::SceneObject* object, const Container& container);
    static void Remove(DropContainerComponent& spot);
    std::vector<engine::Ref<engine::SceneObject>> _spots;
    std::string _location;
};

}  // namespace loot
