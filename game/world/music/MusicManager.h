#pragma once
#include "engine/container/Container.h"

namespace app {
struct PlayerOutRaft;
}
namespace creatures {
struct MonsterDead;
struct MonsterSummon;
struct MonsterUnSummon;
}  // namespace creatures

namespace world {

class FlyManager;
class MusicPlayer;
enum class MusicType;
struct MusicPreventionSignal;
struct PlayMusicSignal;
struct StopMusicSignal;

struct MusicManagerNeeds {
    using FromContainer = void;
    MusicPlayer* _player;
    FlyManager& _flyManager;
    app::PlayerOutRaft& _playerOutRaft;
    creatures::MonsterSummon& _monsterSummon;
    creatures::MonsterUnSummon& _monsterUnSummon;
    creatures::MonsterDead& _monsterDead;
    PlayMusicSignal& _playMusic;
    StopMusicSignal& _stopMusic;
    MusicPreventionSignal& _musicPrevention;
};

// The music follows the player: up in the air, on the ground, and when something comes out of it. Moments of the
// story have their own.
class MusicManager final : public engine::Implements<engine::IInitializable>, MusicManagerNeeds {
public:
    explicit MusicManager(MusicManagerNeeds needs) : MusicManagerNeeds(needs) {}
    void Initialize() override;

private:
    void OnLanding();
    void OnOutRaft(bool isOut);
    void OnMonster(bool isHere);
    void Follow();
    bool _monsterIsHere = false, _isPlayerOutRaft = false, _isStorys = false;
};

}  // namespace world
