#pragma once
#include "engine/container/Container.h"
#include "game/building/pieces/INewBuild.h"

namespace building {

class NewBuildData;

// Knows what is saved, and builds nothing yet.
class NewBuild final : public engine::Implements<INewBuild> {
public:
    explicit NewBuild(NewBuildData& newBuildData) : _newBuildData(newBuildData) {}

    const engine::Value<BuildValue>& OnBuildChanged() const override { return _build; }
    void SetConstructionSource(IConstructionSource&) override {}
    void Show(bool, NewBuildKey) override {}
    void Build(NewBuildValue value, NewBuildKey key) override;
    void Add(NewBuildValue&, NewBuildKey) override {}
    void BuildAllAtStart(NewBuildKey) override {}
    void Destroy(int, NewBuildKey) override {}
    void Remove(int, NewBuildKey) override {}
    bool IsCanDestroy(int, NewBuildKey) override { return false; }
    bool IsCanReplace(int, NewBuildKey) override { return false; }
    std::vector<NewBuildFullValue> GetAllBuildings(NewBuildKey, bool) override { return {}; }
    std::list<NewBuildValue>& GetAll(NewBuildKey key) override;

private:
    NewBuildData& _newBuildData;
    engine::Value<BuildValue> _build;
};

}  // namespace building
