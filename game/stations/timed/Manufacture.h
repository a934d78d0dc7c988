#pragma once
// Makes things in a station while time passes. Stations that the player can build follow rules of their own, and only
// keep the chosen recipe here.

#include "engine/core/Life.h"

#include <cstdint>
#include <string>
#include <utility>
#include <vector>

namespace app {
struct LongEntry;
}
namespace engine {
class Random;
}
namespace items {
struct Cell;
struct IStorage;
struct Ingredient;
struct Item;
}  // namespace items

namespace stations {

struct StationRecipe;

class IManufacture : public engine::Trackable {
public:
    virtual ~IManufacture() = default;

    const StationRecipe* Recipe = nullptr;  // chosen
    items::IStorage* Input = nullptr;
    items::IStorage* Output = nullptr;
    app::LongEntry* Progress = nullptr;  // seconds that have gone into the batch under way
    using Made = std::vector<std::pair<std::string, int>>;
    engine::Callback<const Made&> OnMade;

    int Duration() const;            // seconds of a batch
    std::int64_t Estimated() const;  // left of the one under way
    float Percentage() const;        // of it that is done

    virtual bool RecipeIsActual() const { return Recipe; }  // it can go on
    int CalculateSteps() const;  // batches for which there are ingredients and room; -1 for none
    // Whole batches; the rest of the time is kept, unless there was enough for all. Answers for how long it has worked.
    int Execute(int seconds);
    void Reset();  // the batch under way is lost

protected:
    virtual int InputSteps() const;
    virtual void Produce(int batches) = 0;
    std::vector<items::Cell*> Places() const;  // for each result another; none where there is no room
    void Put(int result, int batches, items::Cell& place, Made& made) const;
};

// Makes things from ingredients.
class Manufacture final : public IManufacture {
public:
    bool RecipeIsActual() const override;

private:
    int InputSteps() const override;
    void Produce(int batches) override;
};

// Makes things out of nothing.
class Fabric final : public IManufacture {
    void Produce(int batches) override;
};

// Makes things out of nothing, and with each batch only one of the results.
class Collector final : public IManufacture {
public:
    explicit Collector(engine::Random& random) : _random(random) {}
    void OnCollect(const items::Item& item, int count);  // somebody brings it; what finds no room is lost

private:
    void Produce(int batches) override;
    engine::Random& _random;
};

}  // namespace stations
