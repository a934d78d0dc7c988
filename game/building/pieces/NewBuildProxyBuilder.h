#pragma once
#include "engine/container/Container.h"
#include "game/building/pieces/NewBuildKey.h"

#include <string>
#include <vector>

namespace engine {
class Resources;
}
namespace world {
enum class ERaftType;
class FlyView;
}  // namespace world

namespace building {

struct StartBuild;

// By it the rest of the game builds: it shows the preview, places the piece, and changes the raft.
class NewBuildProxyBuilder final : public engine::Implements<> {
public:
    NewBuildProxyBuilder(engine::Container& container, world::FlyView& flyView, engine::Resources& resources)
        : _container(container), _flyView(flyView), _resources(resources) {}

    void SetView(NewBuildKey) {}  // where the next preview stands
    void PreviewShow(const std::string& /*uid*/, bool /*alwaysWrong*/ = false) {}
    void PreviewHide() {}
    bool IsPreviewRight() const { return false; }
    void BuildFromPreview(NewBuildKey) {}

    void LoadRaft();                  // the saved one, else the first
    void LoadRaft(world::ERaftType);  // the other one is hidden
    void CreateStartRaft(const std::vector<StartBuild>&, NewBuildKey) {}
    void AltCorrection() {}  // ends the flight, clear of the ground
    bool IsLoaded() const { return _isLoaded; }

private:
    engine::Container& _container;
    world::FlyView& _flyView;
    engine::Resources& _resources;
    bool _isLoaded = false;
};

}  // namespace building
