#pragma once
// Hunger and thirst as the HUD and the save game see them, and what each way of coming back gives.

#include "engine/container/Container.h"
#include "engine/core/Curve.h"
#include "game/app/save/PlayerJson.h"
#include "game/framework/tables/Table.h"

#include <memory>
#include <string>
#include <vector>

namespace player {

struct IStatus : engine::Trackable {
    virtual ~IStatus() = default;
    int CurrentAlertStep = 0;
    float Timer = 0, TimerAdv = 0;
    virtual int Maximum() const = 0;
    virtual void SetMaximum(int maximum) = 0;
    virtual int Regenerate() const = 0;  // what one restoring gives
    virtual void SetRegenerate(int value) = 0;
    virtual int Value() const = 0;
    virtual void SetValue(int value) = 0;
    virtual const std::string& Uid() const = 0;
    virtual int Start() const = 0;
    virtual float Period() const = 0;  // of the offer to restore it
    virtual float Normalized() const = 0;
    virtual float CurrentAlertNormilized() const = 0;
    virtual engine::Color CurrentColor() const = 0;
};

class Status final : public IStatus {
public:
    struct Settings {
        std::string Uid;
        bool Limit = false;
        int Maximum = 100, Start = 100, Decreasing = 0;
        float Delay = 0, PeriodAdv = 0;
        int Damage = 0;
        float DelayDamage = 0;
        int RegenerateValue = 0;
        float RegeneratePeriod = 0;
        engine::Gradient Gradient;  // over the filled share
        std::vector<int> Alerts;    // percents
        FIELDS(Uid, Limit, Maximum, Start, Decreasing, Delay, PeriodAdv, Damage, DelayDamage, RegenerateValue,
               RegeneratePeriod, Gradient, Alerts)
    };

    explicit Status(Settings& data) : _data(data) {}
    int Maximum() const override { return _data.Maximum; }
    void SetMaximum(int maximum) override { _data.Maximum = maximum; }
    int Regenerate() const override { return _data.RegenerateValue; }
    void SetRegenerate(int value) override { _data.RegenerateValue = value; }
    int Value() const override { return _value; }
    void SetValue(int value) override { _value = value; }
    const std::string& Uid() const override { return _data.Uid; }
    int Start() const override { return _data.Start; }
    float Period() const override { return _data.PeriodAdv; }
    float Normalized() const override {
        return _data.Maximum ? static_cast<float>(_value) / static_cast<float>(_data.Maximum) : 0;
    }
    float CurrentAlertNormilized() const override;
    engine::Color CurrentColor() const override { return _data.Gradient.At(Normalized()); }

private:
    Settings& _data;
    int _value = 0;
};

struct Respawn {
    app::RespawnType Type = app::RespawnType::None;
    float Health = 1;  // share of the maximum
    int Hunger = 100, Thirst = 100, BrokenItemsPercent = 0, DublonCost = 0;
    FIELDS(Type, Health, Hunger, Thirst, BrokenItemsPercent, DublonCost)
};

class StatusesSettings final : public engine::Trackable {
public:
    FIELDS(_settings, _respawns)
    std::vector<Status::Settings>& Settings() { return _settings; }
    const Respawn* GetRespawn(app::RespawnType type) const;  // none, and a log line, without a row

private:
    std::vector<Status::Settings> _settings;
    std::vector<Respawn> _respawns;
};

class PlayerStatus final : public engine::Implements<> {
public:
    static constexpr const char *HEALTH = "Health", *HUNGER = "Hunger", *THIRST = "Thirst";

    explicit PlayerStatus(StatusesSettings& settings);
    IStatus& Hunger() const { return *_hunger; }
    IStatus& Thirst() const { return *_thirst; }
    IStatus* GetStatus(const std::string& uid) const;
    const std::vector<std::unique_ptr<IStatus>>& Statuses() const { return _statuses; }

private:
    IStatus& One(const std::string& uid) const;  // up to 100, whatever its row says
    std::vector<std::unique_ptr<IStatus>> _statuses;
    IStatus *_hunger, *_thirst;
};

}  // namespace player
