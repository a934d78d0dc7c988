/*
 * Declares the one entrance for previewing, placing and loading pieces, along with the services it
 * draws on. Callers choose a key with SetView, show a preview, ask whether it is right and then
 * build from it. Rafts are loaded apart from that, and a flag records that one has been asked for.
 * Nearly all the types are only declared, so including this header pulls in little else.
 */
#pragma once
#include "engine/container/Requests.h"
#include "game/building/pieces/NewBuildKey.h"

#include <string>
#include <vector>

namespace enemies {
class TurretManager;
}
namespace engine {
class SceneObject;
}
namespace player {
struct ISkinsSelector;
}
namespace stations {
class ExtractorManager;
class StationManager;
}  // namespace stations
namespace world {
class FlyManager;
class FlyView;
class StartAltCorrection;
enum class ERaftType;
}  // namespace world

namespace building {

namespace replace {
struct Rotate;
struct RotateStep;
}  // namespace replace
class BuildSizeUtil;
class DestroyBuildingsForPreview;
class NewBuildFindConstructionPlace;
class NewBuildSettings;
class NewConstructions;
class ReplaceSignals;
class StartRaftConfiguration;
struct BuildNow;
struct IConstructionSource;
struct INewBuild;
struct INewBuildPreview;
struct NewBuildFullValue;
struct NewBuildValue;
struct StartBuild;

struct NewBuildProxyBuilderNeeds {
    using FromContainer = void;
    INewBuild& _newBuild;
    INewBuildPreview& _buildPreview;
    IConstructionSource& _constructionSource;
    NewBuildSettings& _settings;
    NewConstructions& _constructions;
    StartRaftConfiguration& _startRaftConfiguration;
    ReplaceSignals& _replaceSignals;
    replace::Rotate& _rotate;
    replace::RotateStep& _rotateStep;
    BuildNow& _buildNow;
    DestroyBuildingsForPreview& _destroyBuildingsForPreview;
    player::ISkinsSelector& _skinsSelector;
    NewBuildFindConstructionPlace& _newBuildFindConstructionPlace;
    BuildSizeUtil& _buildSizeUtil;
    world::FlyView& _flyView;
    // The lazy services are used only when a piece has been built or the flight ends, never in the
    // constructor, so they need not exist when this object is made.
    engine::Lazy<stations::StationManager> _stationManager;
    engine::Lazy<stations::ExtractorManager> _extractorManager;
    engine::Lazy<enemies::TurretManager> _turretManager;
    engine::Lazy<world::StartAltCorrection> _startAltCorrection;
    engine::Lazy<world::FlyManager> _flyManager;
};

// The rest of the game builds through this: it shows the preview, places the piece, and changes the raft.
class NewBuildProxyBuilder final : public engine::Implements<>, NewBuildProxyBuilderNeeds {
public:
    explicit NewBuildProxyBuilder(NewBuildProxyBuilderNeeds needs);

    void SetView(NewBuildKey key);  // where the next preview stands
    void PreviewShow(const std::string& uid, bool alwaysWrong = false);
    void PreviewHide();
    bool IsPreviewRight() const;
    // Builds whatever the preview holds without asking IsPreviewRight, so the caller has to ask
    // first.
    void BuildFromPreview(NewBuildKey key);

    void LoadRaft();                           // the saved raft, else the first
    void LoadRaft(world::ERaftType raftType);  // the other one is hidden
    // Adds the pieces without looking at what already stands under the key, so a second call
    // builds them again.
    void CreateStartRaft(const std::vector<StartBuild>& builds, NewBuildKey key);
    void AltCorrection();  // ends the flight, clear of the ground
    // Turns true as soon as loading begins, before the pieces are built. A request for no raft
    // leaves it as it was.
    bool IsLoaded() const { return _isLoaded; }

private:
    // False also for a list that isn't empty but holds only pieces that don't count.
    bool HasPieces(NewBuildKey key) const;
    void BuildRaft(NewBuildKey key);
    void PutAway(NewBuildKey key);
    void OnBuildNow(const NewBuildValue& value, engine::SceneObject& object);
    std::vector<NewBuildFullValue> GetGroundFloor();

    // Shared by both forms of LoadRaft, and never set back to false.
    bool _isLoaded = false;
};

}  // namespace building
