#include "game/gunfight/hud/GunFightFlyMessagesManager.h"

#include "engine/container/Service.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/gunfight/hud/FlyMessages.h"
#include "game/gunfight/messages/GunFightFlyMessage.h"
#include "game/gunfight/player/GunFightMovement.h"

namespace gunfight {
namespace {

const char* TemplateOf(GunFightFlyMessageType type) {
    if (type == GunFightFlyMessageType::Coin) return "Windows/GunFightFlyCoinMessage";
    if (type == GunFightFlyMessageType::Health) return "Windows/GunFightFlyHealthMessage";
    return "Windows/GunFightFlyNormalMessage";
}

}  // namespace

GunFightFlyMessagesManager::GunFightFlyMessagesManager(GunFightFlyMessageSignal& message, GunFightMovement& movement,
                                                       engine::World& world)
    : _movement(movement), _world(world) {
    message.Listen(this, &GunFightFlyMessagesManager::OnMessage);
}

void GunFightFlyMessagesManager::OnMessage(const GunFightFlyMessageValue& value) {
    if (!_base) _base = &_world.Make("FlyMessages");
    const auto message = _world.Get<engine::Resources>().Get<engine::Template>(TemplateOf(value.Type));
    engine::Instantiate(message->Object(), {.Parent = _base.Get(), .Position = value.Position})
        .Get<GunFightFlyMessage>()
        ->Set(value.Text, _movement.GetTransform());
}

}  // namespace gunfight

SERVICE(gunfight::GunFightFlyMessagesManager)
