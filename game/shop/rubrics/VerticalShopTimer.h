#pragma once
// The hours at which new goods come, in the device's local time.

#include "engine/container/Container.h"

#include <cstdint>
#include <string>

namespace app {
class GameTimer;
struct EndGameTimer;
}  // namespace app
namespace framework {
class BaseTimeProvider;
struct IDataService;
}  // namespace framework

namespace shop {

class VerticalShopData;

struct IVerticalShopTimer : engine::Trackable {
    virtual ~IVerticalShopTimer() = default;
    virtual std::int64_t GetTicksToUpdate() const = 0;
    engine::Signal<> OnEnd;  // a new day has begun
};

struct VerticalShopTimerNeeds {
    using FromContainer = void;
    VerticalShopData& _verticalShopData;
    app::GameTimer& _gameTimer;
    app::EndGameTimer& _endGameTimer;
    framework::BaseTimeProvider& _time;
    framework::IDataService& _dataService;
};

class AVerticalShopTimer : public IVerticalShopTimer, protected VerticalShopTimerNeeds {
public:
    std::int64_t GetTicksToUpdate() const override;

protected:
    AVerticalShopTimer(std::string saveKey, VerticalShopTimerNeeds needs);
    void Begin();  // called once everybody listens: if a day began while the game was closed, it begins now
    void Stop();
    virtual const std::string& UpdateTime() const = 0;  // "4:00"

private:
    void End();
    void StartTimer();
    std::int64_t Next(std::int64_t after) const;

    const std::string _saveKey;
    std::int64_t _updateTime = 0;  // ticks
    int _timerId = -1;
};

// Tells when all goods can be bought again, but for those that are drawn each day.
class GlobalShopUpdateTimer final
    : public engine::Extends<AVerticalShopTimer, engine::IInitializable, engine::IDisposable> {
public:
    explicit GlobalShopUpdateTimer(VerticalShopTimerNeeds needs) : Extends("verticalShop.timer.globalUpdate", needs) {}
    void Initialize() override { Begin(); }
    void Dispose() override { Stop(); }

private:
    const std::string& UpdateTime() const override;
};
// Tells when other goods of the day are drawn.
class RotaryShopUpdateTimer final
    : public engine::Extends<AVerticalShopTimer, engine::IInitializable, engine::IDisposable> {
public:
    explicit RotaryShopUpdateTimer(VerticalShopTimerNeeds needs) : Extends("verticalShop.timer.rotaryUpdate", needs) {}
    void Initialize() override { Begin(); }
    void Dispose() override { Stop(); }

private:
    const std::string& UpdateTime() const override;
};

}  // namespace shop
