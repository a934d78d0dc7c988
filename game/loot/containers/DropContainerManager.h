#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"
#include "game/ui/windows/WindowsController.h"

#include <memory>
#include <string>
#include <vector>

namespace actions {
class Caster;
class Movement;
}  // namespace actions
namespace app {
class Opening;
class PlayerManager;
struct AutoMove;
struct CloseDropContainer;
struct DestroyDropContainer;
struct OnPickupDropContainer;
struct ScreenStateChange;
}  // namespace app
namespace engine {
class Random;
class SceneObject;
}  // namespace engine
namespace items {
class ArtefactRaiseData;
class BackpackManager;
class Items;
struct ItemForAdd;
}  // namespace items
namespace markers {
class SceneMarkerSystem;
}
namespace player {
class ExperienceManager;
}

namespace loot {

class Container;
class DropContainerComponent;
class DropContainersData;
struct DropContainerModel;

struct DropContainerManagerNeeds {
    using FromContainer = void;
    items::Items& _items;
    DropContainersData& _table;
    items::ArtefactRaiseData& _rarities;
    player::ExperienceManager& _experience;
    actions::Movement& _player;
    const actions::Caster& _caster;
    markers::SceneMarkerSystem& _markers;
    ui::WindowsController& _windows;
    engine::Random& _random;
    app::Opening* _opening;
    app::PlayerManager& _playerManager;
    app::AutoMove& _autoMove;
    app::ScreenStateChange& _screenStateChange;
    app::OnPickupDropContainer& _onPickup;
    app::DestroyDropContainer& _onDestroy;
    app::CloseDropContainer& _onClose;
};

// Knows what each container of the land holds, and opens them.
class DropContainerManager final : public engine::Implements<>, DropContainerManagerNeeds {
public:
    explicit DropContainerManager(DropContainerManagerNeeds needs);
    ~DropContainerManager();
    void Open(DropContainerComponent& container);  // the player walks there first
    void Open(engine::SceneObject& object, const std::string& uid);

    // Its content is drawn once; none without a DropContainerComponent.
    Container* CreateContainer(DropContainerComponent& container, bool withMarker = false);
    Container* CreateContainer(engine::SceneObject& object);
    // With these items in place of drawn ones, if given.
    Container* CreateContainer(engine::SceneObject& object, const DropContainerModel& model,
                               const std::vector<items::ItemForAdd>* items);
    void CreatePlayerDrop(DropContainerComponent& corpse, const std::vector<items::ItemForAdd>& things,
                          engine::Callback<> onGet);

    Container* Find(const engine::SceneObject& object) const;  // none: nothing was drawn for it
    bool Holds(const engine::SceneObject& object) const { return Find(object) != nullptr; }
    Container* Current() const { return _current.Get(); }  // the one opened last
    engine::SceneObject* CurrentObject() const { return _currentObject.Get(); }
    void SaveCurrentContainer();
    void Leave() { _current = nullptr, _currentObject = nullptr; }  // nothing is left in it
    const engine::Stream<Container&>& OpenContainerCommand() const { return _openContainerCommand; }

    void Break(Container& container);  // its lock is open
    void Destroy(Container& container);
    void FullDestroy(DropContainerComponent& container);
    void FullDestroy(engine::SceneObject& object);

private:
    struct Held {
        engine::Ref<engine::SceneObject> Object;
        std::unique_ptr<loot::Container> Container;
    };
    Container& Hold(engine::SceneObject& object, std::unique_ptr<Container> container, bool withMarker = true);
    void ShowOpening(engine::SceneObject& object);
    void OpenContainer(engine::SceneObject& object);
    void Forget(engine::SceneObject& object);

    std::vector<Held> _containers;
    engine::Ref<Container> _current;
    engine::Ref<engine::SceneObject> _currentObject;
    engine::Callback<> _onGet;  // the player's corpse is empty
    ui::OpenSignal<std::string> _backpack;
    ui::OpenSignal<> _closeDrop;
    engine::Stream<Container&> _openContainerCommand;
};

}  // namespace loot
