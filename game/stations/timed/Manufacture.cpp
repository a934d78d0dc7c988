/*
 * Turns elapsed seconds into finished batches. Execute asks CalculateSteps how many batches the
 * ingredients and the room allow, has the subclass Produce no more than that, and keeps leftover
 * seconds in Progress. Each Produce asks Places again and uses its cells unchecked, so it must run
 * only after CalculateSteps has found room. Recipe and the storages are plain pointers set from
 * outside.
 */
#include "game/stations/timed/Manufacture.h"

#include "engine/core/Random.h"
#include "game/app/save/PlayerJson.h"
#include "game/items/storage/IStorage.h"
#include "game/stations/model/Station.h"

#include <algorithm>
#include <limits>

namespace stations {

using items::Cell, items::Ingredient;

// At least 1 with a recipe, so Percentage and Execute can't divide by zero.
int IManufacture::Duration() const { return Recipe ? std::max(Recipe->Duration, 1) : 0; }
std::int64_t IManufacture::Estimated() const { return Recipe ? Duration() - Progress->Value : 0; }
float IManufacture::Percentage() const {
    return Recipe ? static_cast<float>(Progress->Value) / static_cast<float>(Duration()) : 0;
}

// --- How much it can make ---

std::vector<Cell*> IManufacture::Places() const {
    std::vector<Cell*> places;
    for (const Ingredient& result : Recipe->Result) {
        Cell* place = Output->Find(result.Thing);
        // An empty cell already given to an earlier result is skipped, so two new things don't
        // claim the same one.
        for (Cell& cell : Output->Cells())
            if (!place && cell.IsEmpty() && !std::ranges::count(places, &cell)) place = &cell;
        places.push_back(place);
    }
    return places;
}
int IManufacture::InputSteps() const { return std::numeric_limits<int>::max(); }
int IManufacture::CalculateSteps() const {
    if (!Recipe || !Output) return -1;
    int steps = InputSteps();
    const auto places = Places();
    for (std::size_t i = 0; i < places.size(); ++i) {
        const Ingredient& result = Recipe->Result[i];
        if (!places[i] || !result.Item) return -1;
        // With a stack size of 20, 14 lying there and 3 a batch, (20 - 14) / 3 gives 2 batches.
        // The result with the least room decides.
        steps = std::min(steps, (result.Item->StackSize - places[i]->Quantity) / std::max(result.Amount, 1));
    }
    return steps > 0 ? steps : -1;
}

// --- Time passes ---

int IManufacture::Execute(int seconds) {
    const int steps = CalculateSteps();
    if (steps < 0) return 0;
    const std::int64_t time = Progress->Value + seconds;
    // Say a batch takes 10, 7 have gone and 25 come: 32 / 10 is 3 batches. If steps is 5, Progress
    // keeps 2 and all 25 are returned. If steps is 2, work stops after 2 batches, Progress becomes
    // 0 and 2 * 10 - 7 = 13 is returned.
    const std::int64_t done = std::min<std::int64_t>(time / Duration(), steps);
    if (done > 0) Produce(static_cast<int>(done));
    if (done < steps) {
        Progress->Value = time % Duration();
        return seconds;
    }
    return static_cast<int>(done * Duration() - std::exchange(Progress->Value, 0));
}
void IManufacture::Reset() {
    if (Progress) Progress->Value = 0;
}

void IManufacture::Put(int result, int batches, Cell& place, Made& made) const {
    const Ingredient& each = Recipe->Result[result];
    const int count = batches * each.Amount;
    if (place.Thing)
        place.Add(count);
    else
        place.Set(each.Item, count);
    made.emplace_back(each.Thing.Uid, count);
}

bool Manufacture::RecipeIsActual() const {
    return Recipe && Input && std::ranges::all_of(Recipe->Consume, [this](const Ingredient& need) {
               const Cell* held = Input->Find(need.Thing);
               return held && held->Quantity >= need.Amount;
           });
}
int Manufacture::InputSteps() const {
    int steps = IManufacture::InputSteps();
    for (const Ingredient& need : Recipe->Consume) {
        const Cell* held = Input->Find(need.Thing);
        // A missing ingredient gives 0, which CalculateSteps turns into -1. With 7 held and 2
        // needed it is 3.
        steps = std::min(steps, held ? held->Quantity / std::max(need.Amount, 1) : 0);
    }
    return steps;
}
void Manufacture::Produce(int batches) {
    for (const Ingredient& need : Recipe->Consume)
        if (Cell* held = Input->Find(need.Thing)) held->Remove(batches * need.Amount);
    Made made;
    const auto places = Places();
    for (std::size_t i = 0; i < places.size(); ++i) Put(static_cast<int>(i), batches, *places[i], made);
    OnMade(made);
    Input->Fire(), Output->Fire();
}
void Fabric::Produce(int batches) {
    Made made;
    const auto places = Places();
    for (std::size_t i = 0; i < places.size(); ++i) Put(static_cast<int>(i), batches, *places[i], made);
    OnMade(made);
    Output->Fire();
}
void Collector::OnCollect(const items::Item& item, int count) {
    Cell* place = Output->Find(item.Uid);
    for (Cell& cell : Output->Cells())
        if (!place && cell.IsEmpty()) place = &cell;
    if (!place) return;
    // If 5 are brought to a stack of 18 out of 20, 2 are added.
    const int fits = std::min(count, item.StackSize - place->Quantity);
    if (place->Thing)
        place->Add(fits);
    else
        place->Set(&item, fits);
    Output->Fire();
}
void Collector::Produce(int batches) {
    Made made;
    const auto places = Places();
    // CalculateSteps left room for every result in every batch, so the draws fit even if all fall
    // on one. The places found before the loop stay good, as each result has its own.
    for (; batches > 0; --batches) {
        const int drawn = _random.Int(0, static_cast<int>(places.size()));
        Put(drawn, 1, *places[drawn], made);
    }
    OnMade(made);
    Output->Fire();
}

}  // namespace stations
