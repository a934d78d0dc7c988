#include "game/player/scales/CharacteristicsManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/settings/AbTestManager.h"
#include "game/player/health/IHealth.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/scales/CharacteristicScale.h"
#include "game/player/scales/CharacteristicsData.h"
#include "game/player/scales/ScaleSignals.h"

#include <algorithm>

namespace player {

CharacteristicsManager::CharacteristicsManager(CharacteristicsManagerNeeds needs) : CharacteristicsManagerNeeds(needs) {
    _snapshot.ListenFirst(this, &CharacteristicsManager::Save);  // the record is written after that
}

std::string CharacteristicsManager::GetAllInfo() {
    std::string info;
    for (const auto& [uid, entry] : _characteristics) {
        const Interval* band = entry.scale->CurrentState();
        info += engine::Format("{0}({1}):{2}  ", uid, band ? band->Name : "", entry.scale->Value());
    }
    return info;
}

// --- Asking and changing ---

CharacteristicsManager::Entry* CharacteristicsManager::Find(const std::string& uid) {
    const auto found = _characteristics.find(uid);
    return found == _characteristics.end() ? nullptr : &found->second;
}
ICharacteristic* CharacteristicsManager::GetCharacteristic(const std::string& uid) {
    if (uid == PlayerStatus::HEALTH) return nullptr;
    if (!Find(uid)) Load();
    Entry* entry = Find(uid);
    return entry ? entry->scale.get() : nullptr;
}

void CharacteristicsManager::Change(const std::string& uid, const ChangesData& change) {
    if (uid == PlayerStatus::HEALTH) {
        if (IsImmortal && change.Type == EffectType::down) return;
        return _health.Change(change.Type == EffectType::down ? -change.Value : change.Value, change.Source);
    }
    ICharacteristic* scale = GetCharacteristic(uid);
    if (!scale)
        return engine::LogError(engine::Format("[{0}] can't find characteristic '{1}'", "CharacteristicsManager", uid));
    scale->Change(change);
    UpdatePlayerStatus(*scale);
    CheckBuff(uid);
}

// Answers the change that takes this one back: only as much as the scale's bounds let through.
ChangesData CharacteristicsManager::Lend(const std::string& uid, const ChangesData& change) {
    ChangesData back = change;
    back.Goal = -change.Goal, back.Value = -change.Value;
    if (!GetCharacteristic(uid)) return Change(uid, change), back;
    Entry& entry = *Find(uid);
    const ICharacteristic& scale = *entry.scale;
    const int value = scale.Value(), max = scale.Max(), min = scale.Min();
    Change(uid, change);
    switch (change.Type) {
        case EffectType::maxLimit:
            entry.lentMax -= back.Goal = max - scale.Max();
            break;
        case EffectType::minLimit:
            entry.lentMin -= back.Goal = min - scale.Min();
            break;
        default:
            back = {EffectType::increment, 0, value - scale.Value(), change.Source}, entry.lent -= back.Value;
    }
    return back;
}
void CharacteristicsManager::TakeBack(const std::string& uid, const ChangesData& change) {
    if (Entry* entry = Find(uid)) switch (change.Type) {
            case EffectType::maxLimit:
                entry->lentMax += change.Goal;
                break;
            case EffectType::minLimit:
                entry->lentMin += change.Goal;
                break;
            default:
                entry->lent += change.Value;
        }
    Change(uid, change);
}

void CharacteristicsManager::UpdatePlayerStatus(const ICharacteristic& scale) {
    IStatus* status = _playerStatus.GetStatus(scale.Name());
    if (!status) return;
    status->SetValue(std::min(scale.Value(), scale.Max()));
    status->SetMaximum(scale.Max());
}

// Some players are rewarded for being fed.
void CharacteristicsManager::CheckBuff(const std::string& uid) {
    if (uid != HUNGER && uid != THIRST) return;
    const app::AbTestGroupName group = _abTestManager.GetGroupForTest("HungerThirstTest2");
    if (group != app::AbTestGroupName::HungerThirstWithBuff &&
        group != app::AbTestGroupName::HungerThirstWithIconAndBuff)
        return;
    auto isFed = [this](const char* scale) {
        return GetCharacteristic(scale) && GetCharacteristic(scale)->Value() > 49;
    };
    _characteristicChanged.Fire(std::string("HungerThirst.up.") + (isFed(THIRST) && isFed(HUNGER) ? "on" : "off"));
}

// --- Where they come from ---

void CharacteristicsManager::AddCharacteristic(const std::string& uid, int value) {
    if (Find(uid)) return;
    const CharacteristicData* row = _characteristicsData.Get(uid);
    if (!row) return;
    CharacteristicData data = *row;
    data.Value = value;
    Add(data);
}
const CharacteristicData* CharacteristicsManager::GetCharacteristicsData(const std::string& uid) const {
    return _characteristicsData.Get(uid);
}

// A scale that is there stays: a new one would announce its band again, and so start its effects twice.
void CharacteristicsManager::Add(const CharacteristicData& row) {
    if (Find(row.Uid)) return;
    auto& added = _characteristics[row.Uid].scale;
    if (row.NotRange) {
        added = std::make_unique<CharacteristicValue>(row);
        return UpdatePlayerStatus(*added);
    }
    auto scale = std::make_unique<CharacteristicScale>(row);
    CharacteristicScale& begun = *scale;
    added = std::move(scale);
    UpdatePlayerStatus(begun);
    begun.Begin({this, [this](const std::string& event) { _characteristicChanged.Fire(event); }});
}

void CharacteristicsManager::Create() {
    const app::PlayerJson* player = _playerManager.GetPlayerJson();
    const bool isNew = !player || player->RespawnType == app::RespawnType::NewGame;
    for (const auto& status : _playerStatus.Statuses()) {
        if (status->Uid() == PlayerStatus::HEALTH) continue;
        const CharacteristicData* row = _characteristicsData.Get(status->Uid());
        if (!row) continue;
        CharacteristicData data = *row;
        data.Value = isNew ? status->Start() : status->Value();
        data.CommonRange.Max = status->Maximum();
        Add(data);
    }
    AddNewStatuses();
}
void CharacteristicsManager::AddNewStatuses() {
    for (const char* uid : {ARMOR, POSITION, INVULNERABILITY})
        if (const CharacteristicData* row = _characteristicsData.Get(uid)) Add(*row);
}
void CharacteristicsManager::New() {
    _characteristics.clear();
    Create();
}

// --- Saving ---

void CharacteristicsManager::Load() {
    if (std::exchange(_loaded, true)) return;
    if (_saved->Datas.empty()) return Create();

    app::PlayerJson* player = _playerManager.GetPlayerJson();
    const bool isBack = player && player->ToCharacteristic;  // from death: what he was given holds
    for (const SavedCharacteristics::Data& saved : std::vector(_saved->Datas)) {
        const CharacteristicData* row = _characteristicsData.Get(saved.Uid);
        if (!row) continue;
        CharacteristicData data = *row;
        const bool isFood = saved.Uid == HUNGER || saved.Uid == THIRST;
        if (isBack && isFood) data.Value = _playerStatus.GetStatus(saved.Uid)->Value();
        if (!isBack && !row->NotRange) data.Value = saved.Value;
        if (!isBack || isFood) data.CommonRange = saved.Range;
        Add(data);
    }
    if (player) player->ToCharacteristic = false;
    Create();  // what the save didn't know yet
}

// Without what is only lent: effects don't outlive the scene, and would lend it again.
void CharacteristicsManager::Save() {
    if (_characteristics.empty()) return;
    _saved->Datas.clear();
    for (const auto& [uid, entry] : _characteristics) {
        const int min = entry.scale->Min() - entry.lentMin, max = entry.scale->Max() - entry.lentMax;
        const int value = std::max(min, std::min(entry.scale->Value() - entry.lent, max));
        _saved->Datas.push_back({uid, value, {min, max}});
    }
}

}  // namespace player

SERVICE(player::CharacteristicsManager)
