#pragma once
#include "game/player/scales/ICharacteristicManager.h"

#include <vector>

namespace player {

struct CharacteristicData;

// Whole numbers between two bounds, cut into named bands. Each time the value enters another band it announces that:
// "Hunger.starvation.on", then "Hunger.norm.off".
class CharacteristicScale final : public ICharacteristic {
public:
    explicit CharacteristicScale(const CharacteristicData& row);
    void Begin(engine::Callback<std::string> announce);  // with the band that it is in

    const std::string& Name() const override { return _range.Name; }
    int Max() const override { return _range.Max; }
    int Min() const override { return _range.Min; }
    int Value() const override { return _value; }
    const Interval* CurrentState() const override { return _state; }
    void Change(const ChangesData& change) override;
    void Listen(engine::Callback<int, int, int> onChange) override { _onChange = std::move(onChange); }
    void Unlisten() override { _onChange = {}; }

private:
    void IncValue(int step, int from, int to);
    int Loop(int value) const;
    void RefreshCurrentState();
    bool IsIn(const Interval& band) const;

    Interval _range;
    const bool _loop;
    int _value;
    std::vector<Interval> _states;
    const Interval* _state = nullptr;
    engine::Callback<std::string> _announce;
    engine::Callback<int, int, int> _onChange;
};

// A plain number: every change adds its step.
class CharacteristicValue final : public ICharacteristic {
public:
    explicit CharacteristicValue(const CharacteristicData& row);
    const std::string& Name() const override { return _name; }
    int Max() const override { return _value; }
    int Min() const override { return _value; }
    int Value() const override { return _value; }
    const Interval* CurrentState() const override { return nullptr; }
    void Change(const ChangesData& change) override;
    void Listen(engine::Callback<int, int, int> onChange) override { _onChange = std::move(onChange); }
    void Unlisten() override { _onChange = {}; }

private:
    const std::string _name;
    int _value;
    engine::Callback<int, int, int> _onChange;
};

}  // namespace player
