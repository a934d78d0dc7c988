#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Life.h"

#include <cstdint>
#include <string>
#include <vector>

namespace engine {

ENUM(NotificationStatus, Unavailable = -1, Unknown, Scheduled, Delivered)

struct NotificationChannel {
    std::string Id, Name, Description;
    int Importance = 3;
    FIELDS(Id, Name, Description, Importance)
};

struct Notification {
    int Id = 0;
    std::string Title, Text, Icon, Channel;
    std::int64_t LocalTicks = 0;  // when it appears
    FIELDS(Id, Title, Text, Icon, Channel, LocalTicks)
};

// Short texts that the device shows the player later, also while the game doesn't run.
class Notifications : public Trackable {
public:
    virtual ~Notifications() = default;
    virtual void AskPermission(Callback<bool> answered) = 0;
    virtual bool HasChannel(const std::string& id) const = 0;
    virtual void AddChannel(NotificationChannel channel) = 0;

    virtual void Schedule(Notification notification) = 0;    // takes the place of the one with its id
    virtual int ScheduleNew(Notification notification) = 0;  // under a free id, which it answers
    virtual NotificationStatus Status(int id) const = 0;
    virtual void Cancel(int id) = 0;
    virtual void CancelAll() = 0;
    virtual std::vector<Notification> List() const = 0;  // scheduled and delivered ones
};

}  // namespace engine
