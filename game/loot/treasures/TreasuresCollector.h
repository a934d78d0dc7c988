#pragma once
#include "engine/container/Container.h"
#include "game/loot/treasures/ITreasuresCreator.h"

namespace loot {

class TreasuresCollector final : public engine::Implements<ITreasuresCollector> {
public:
    int GetCurrentCollected() const override { return 0; }
    void Add() override {}
    void Init() override {}
};

class TreasureReceiver final : public engine::Implements<ITreasureReceiver> {
public:
    int GetReceived() const override { return 0; }
    int GetMax() const override { return 0; }
    void Add() override {}
};

}  // namespace loot
