// What the compass leads to.

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/markers/compass/CompassObject.h"
#include "game/offers/perks/PerkCardsFabric.h"
#include "game/player/death/DropManCreator.h"
#include "game/world/flight/FlyView.h"

namespace markers {

// Gives the raft as a target only while the player is away from it; on board the list is empty.
class ObjectsSourceForPlayerRaft final : public engine::Implements<ICompassObjectsSource> {
public:
    ObjectsSourceForPlayerRaft(actions::Movement& player, world::FlyView& raft) : _player(player), _raft(raft) {}
    std::vector<CompassObject> Get() const override {
        if (!_player.IsOutRaftNow()) return {};
        return {{CompassIconType::PlayerRaft, &_raft.GetTransform()}};
    }

private:
    // The source keeps references and no copies, so each Get answers for the present moment.
    actions::Movement& _player;
    world::FlyView& _raft;
};

// Points to what the player left behind when he died. The creator is asked anew on each call, so
// the icon goes as soon as it no longer has anything to return.
class ObjectSourceForPlayerDrop final : public engine::Implements<ICompassObjectsSource> {
public:
    explicit ObjectSourceForPlayerDrop(player::DropManCreator& corpse) : _corpse(corpse) {}
    std::vector<CompassObject> Get() const override {
        if (!_corpse.Get()) return {};
        return {{CompassIconType::PlayerDrop, &_corpse.Get()->GetTransform()}};
    }

private:
    player::DropManCreator& _corpse;
};

// Lists the perk cards near the player. The distance is measured in all three dimensions, so a
// card far overhead can be out of range although it is close on the map, and one exactly at the
// limit still counts.
class ObjectSourceForPerks final : public engine::Implements<ICompassObjectsSource> {
public:
    ObjectSourceForPerks(offers::PerkCardsFabric* cards, actions::Movement& player, app::ExtraSettings& settings)
        : _cards(cards), _player(player), _settings(settings) {}
    std::vector<CompassObject> Get() const override {
        // Without a card fabric this stays empty, and empty entries among its cards are skipped
        // before their position is read.
        std::vector<CompassObject> near;
        if (_cards)
            for (const auto& card : _cards->Perks())
                if (card && engine::Distance(card->GetTransform().Position(), _player.Position()) <=
                                _settings.MaxDistanceForPerks)
                    near.push_back({CompassIconType::PerkCard, &card->GetTransform()});
        return near;
    }

private:
    // May be null, unlike the two references below.
    offers::PerkCardsFabric* _cards;
    actions::Movement& _player;
    app::ExtraSettings& _settings;
};

}  // namespace markers

SERVICE(markers::ObjectsSourceForPlayerRaft)
SERVICE(markers::ObjectSourceForPlayerDrop)
SERVICE(markers::ObjectSourceForPerks)
