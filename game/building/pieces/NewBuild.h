/*
 * Builds, shows and removes the pieces of each NewBuildKey behind the INewBuild interface. The
 * services arrive as one struct that is also the private base, so methods use them as if they were
 * their own fields. Other code follows changes through _build, which leaves here only as a const
 * reference. The construction source isn't part of the constructor: it has to be handed over
 * separately before anything relies on it.
 */
#pragma once
#include "engine/container/Requests.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/replace/CollapseChecks.h"

namespace engine {
class Random;
class Scenes;
}  // namespace engine
namespace player {
struct ISkinsDataService;
}
namespace world {
struct ILocationInteractionsProxy;
}

namespace building {

class NewBuildConstructionsView;
class NewBuildData;
class NewBuildView;
struct BuildNow;
struct RemoveNow;

struct NewBuildNeeds {
    using FromContainer = void;
    NewBuildData& _newBuildData;
    NewConstructions& _constructions;
    BuildNow& _buildNow;
    RemoveNow& _removeNow;
    player::ISkinsDataService& _skins;
    // Lazy, unlike the plain references around it, so it need not be resolved when the constructor
    // runs.
    engine::Lazy<world::ILocationInteractionsProxy> _locationInteractionsProxy;
    engine::Container& _container;
    engine::Scenes& _scenes;
    engine::Random& _random;
};

class NewBuild final : public engine::Implements<INewBuild>, NewBuildNeeds {
public:
    NewBuild(NewBuildNeeds needs, CollapseCheckNeeds checks)
        : NewBuildNeeds(needs), _checkers(MakeCollapseChecks(checks)) {}

    const engine::Value<BuildValue>& OnBuildChanged() const override { return _build; }
    void SetConstructionSource(IConstructionSource& source) override { _constructionSource = &source; }
    void Show(bool isShow, NewBuildKey key) override;
    void Build(NewBuildValue value, NewBuildKey key) override;
    // The value goes on by reference, so the caller sees what CreateConstruction writes into it;
    // Build takes its own copy instead.
    void Add(NewBuildValue& value, NewBuildKey key) override { CreateConstruction(value, key); }
    void BuildAllAtStart(NewBuildKey key) override;
    void Destroy(int instanceId, NewBuildKey key) override;
    void Remove(int instanceId, NewBuildKey key) override;
    bool IsCanDestroy(int instanceId, NewBuildKey key) override {
        // Destroying and replacing share one check and differ only in the list of forbidden kinds
        // that they pass.
        return IsCan(instanceId, key, _constructions.ForbiddenForDestroy);
    }
    bool IsCanReplace(int instanceId, NewBuildKey key) override {
        return IsCan(instanceId, key, _constructions.ForbiddenForReplace);
    }
    std::vector<NewBuildFullValue> GetAllBuildings(NewBuildKey key, bool withoutCache) override;
    std::list<NewBuildValue>& GetAll(NewBuildKey key) override;

private:
    NewBuildConstructionsView* GetView(NewBuildKey key);
    void CreateConstruction(NewBuildValue& value, NewBuildKey key);
    engine::SceneObject* CreateConstructionView(const NewBuildValue& value, NewBuildKey key);
    bool IsCan(int instanceId, NewBuildKey key, const std::vector<std::string>& forbidden);

    const std::map<NewConstructionTypes, std::unique_ptr<ICheckForDestroy>> _checkers;
    engine::Value<BuildValue> _build;
    // Null until SetConstructionSource is called; the pointer doesn't own the source, which must
    // outlive this object.
    IConstructionSource* _constructionSource = nullptr;
    engine::Ref<NewBuildView> _find;
    std::vector<NewBuildFullValue> _cache;
    NewBuildKey _lastKey = NewBuildKey::Raft_Island;
};

}  // namespace building
