#include "game/stations/extractors/ExtractorInstance.h"

#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "game/stations/extractors/ExtractorAnimations.h"

#include <algorithm>

namespace stations {

ExtractorInstance::ExtractorInstance(const Extractor& model, ExtractorValue& saved, IExtractorAnimation* animation)
    : Uid(saved.Unique), Model(model), Saved(saved), _animation(animation) {
    ShowWork();
}
void ExtractorInstance::ShowWork() const {
    if (_animation && std::ranges::any_of(Saved.Products, &ExtractorProductValue::Producing))
        _animation->StartAnimation();
}

ExtractorProductValue* ExtractorInstance::GetProduct(const std::string& product) const {
    return Model.GetProduct(product) ? engine::FindBy(Saved.Products, &ExtractorProductValue::Uid, product) : nullptr;
}

void ExtractorInstance::Produce(ExtractorProductValue& product, int times) const {
    const ExtractorProduct* model = Model.GetProduct(product.Uid);
    if (!model) return;
    const int stack = model->ProductionStack;
    int left = times * engine::RoundToInt(static_cast<float>(stack) * model->ProductionChunk);
    for (ExtractorCell* cell : product.Cells.List()) left = cell->Add(left, stack);
    if (product.GetAll() >= product.Cells.FreeAmount() * stack) SetProducing(product, false);
}

void ExtractorInstance::SetProducing(ExtractorProductValue& product, bool on) const {
    product.Producing = on;
    if (!_animation) return;
    if (on)
        _animation->StartAnimation();
    else if (std::ranges::none_of(Saved.Products, &ExtractorProductValue::Producing))
        _animation->StopAnimation();
}

}  // namespace stations
