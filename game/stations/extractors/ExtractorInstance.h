#pragma once
#include "engine/core/Life.h"
#include "game/stations/extractors/ExtractorValue.h"
#include "game/stations/extractors/Extractors.h"

namespace stations {

struct IExtractorAnimation;

// One extractor that is there. It puts what it digs into its cells, the free one first, until all open ones are full.
class ExtractorInstance final : public engine::Trackable {
public:
    ExtractorInstance(const Extractor& model, ExtractorValue& saved, IExtractorAnimation* animation);

    const std::string Uid;
    const Extractor& Model;
    ExtractorValue& Saved;

    const std::string& Name() const { return Model.Uid; }
    std::vector<ExtractorProductValue>& Products() const { return Saved.Products; }
    int Level() const { return Saved.Level; }
    int MaxLevel() const { return static_cast<int>(Model.Upgrades.size()) + 1; }
    const ExtractorUpgrade* GetNextUpgrade() const { return Model.GetUpgrade(Level() + 1); }

    ExtractorProductValue* GetProduct(const std::string& product) const;  // none for what it doesn't dig
    void Produce(ExtractorProductValue& product, int times) const;        // what no cell can hold is lost
    void SetProducing(ExtractorProductValue& product, bool on) const;
    void ShowWork() const;  // its object forgets it while it sleeps

private:
    engine::Ref<IExtractorAnimation> _animation;  // not all have one
};

}  // namespace stations
