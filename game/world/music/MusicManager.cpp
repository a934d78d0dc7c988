#include "game/world/music/MusicManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/music/MusicPlayer.h"

namespace world {

void MusicManager::Initialize() {
    if (!_player) return;
    _flyManager.Listen({this, &MusicManager::Follow}, {this, &MusicManager::OnLanding});
    _playerOutRaft.Listen(this, &MusicManager::OnOutRaft);
    _monsterSummon.Listen(this, [this](creatures::EnemyModel&) { OnMonster(true); });
    _monsterUnSummon.Listen(this, [this](creatures::EnemyModel&, const std::string&) { OnMonster(false); });
    _monsterDead.Listen(this, [this](creatures::EnemyModel&, engine::SceneObject*) { OnMonster(false); });
    _playMusic.Listen(this, [this](MusicType type, bool, bool, float times) { _player->PlayMusic(type, times); });
    _stopMusic.Listen(this, [this](bool, bool withFading) { _player->StopMusic(true, withFading); });
    _musicPrevention.Listen(this, [this](bool isStorys) {
        if (std::exchange(_isStorys, isStorys)) Follow();
    });
    _player->PlayMusic(MusicType::Fly);  // he begins on the raft; when he steps off, OnOutRaft is called
}

void MusicManager::OnLanding() {
    const MusicValue* now = _player->CurrentMusicValue();
    if (now && now->MusicType == MusicType::Fly) _player->StopMusic(true, true);
}
void MusicManager::OnOutRaft(bool isOut) {
    _isPlayerOutRaft = isOut;
    Follow();
}
void MusicManager::Follow() {
    if (_isStorys) return;
    _player->PlayMusic(!_isPlayerOutRaft ? MusicType::Fly : _monsterIsHere ? MusicType::Monster : MusicType::Location);
}
void MusicManager::OnMonster(bool isHere) {
    if (isHere == std::exchange(_monsterIsHere, isHere)) return;
    if (!isHere && !_isStorys) _player->StopMusic(true, true);
    if (_isPlayerOutRaft) Follow();
}

}  // namespace world

SERVICE(world::MusicManager)
