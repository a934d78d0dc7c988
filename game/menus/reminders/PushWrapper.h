#pragma once
#include "engine/container/Container.h"

#include <cstdint>
#include <string>

namespace engine {
class Notifications;
}
namespace framework {
class BaseTimeProvider;
}

namespace menus {

// Schedules notes by their delay, in ticks. A note takes the place of the one with the same id.
struct IPushWrapper {
    virtual ~IPushWrapper() = default;
    virtual std::string SendPush(const std::string& title, const std::string& message,
                                 std::int64_t delay) = 0;  // its id
    virtual void SendPush(int id, const std::string& title, const std::string& message, std::int64_t delay) = 0;
    virtual void CancelPush(int id) = 0;
    virtual void CancelPushes() = 0;
};

// Schedules notes by their moment, as the device takes them.
struct IPushProvider {
    virtual ~IPushProvider() = default;
    virtual std::string SendPush(const std::string& title, const std::string& message, std::int64_t fireTime,
                                 const std::string& icon) = 0;
    virtual void SendPush(int id, const std::string& title, const std::string& message, std::int64_t fireTime,
                          const std::string& icon) = 0;
    virtual void CancelPush(int id) = 0;
    virtual void CancelPushes() = 0;
};

class PushWrapper final : public engine::Implements<IPushWrapper> {
public:
    PushWrapper(IPushProvider& pushProvider, framework::BaseTimeProvider& baseTimeProvider)
        : _pushProvider(pushProvider), _baseTimeProvider(baseTimeProvider) {}
    std::string SendPush(const std::string& title, const std::string& message, std::int64_t delay) override;
    void SendPush(int id, const std::string& title, const std::string& message, std::int64_t delay) override;
    void CancelPush(int id) override { _pushProvider.CancelPush(id); }
    void CancelPushes() override { _pushProvider.CancelPushes(); }

private:
    IPushProvider& _pushProvider;
    framework::BaseTimeProvider& _baseTimeProvider;
};

class PushAndroidProvider final : public engine::Implements<IPushProvider, engine::IInitializable> {
public:
    explicit PushAndroidProvider(engine::Notifications& notifications) : _notifications(notifications) {}
    void Initialize() override;
    std::string SendPush(const std::string& title, const std::string& message, std::int64_t fireTime,
                         const std::string& icon) override;
    void SendPush(int id, const std::string& title, const std::string& message, std::int64_t fireTime,
                  const std::string& icon) override;
    void CancelPush(int id) override;
    void CancelPushes() override;

private:
    engine::Notifications& _notifications;
};

}  // namespace menus
