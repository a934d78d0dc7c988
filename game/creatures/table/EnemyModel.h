#pragma once
// What one kind of creature can do, for players of some levels.

#include "game/actions/weapons/WeaponModels.h"

#include <string>
#include <vector>

namespace creatures {

struct EnemyWeaponEntity {
    std::string Uid, Prefab;
    actions::WeaponModelType Type = actions::WeaponModelType::Melee;
    float MinDamage = 0, MaxDamage = 0;
    float AttackTime = 0;   // seconds
    float AttackRange = 0;  // metres
    float MissChance = 0;   // percent, of ranged ones
    int Charges = 0;
    std::string Effect;           // that a hit may have
    float EffectProbability = 0;  // percent
    float AnimationPause = 0;     // seconds before the hit
    FIELDS(Uid, Prefab, Type, MinDamage, MaxDamage, AttackTime, AttackRange, MissChance, Charges, Effect,
           EffectProbability, AnimationPause)
};

struct AdditionalEnemyData {
    struct StringEntry {
        std::string Key, Value;
        FIELDS(Key, Value)
    };
    std::vector<StringEntry> Data;
    bool HasKey(const std::string& key) const;
    std::string GetAddStringValue(const std::string& key) const;  // empty without it
    float GetAddFloatValue(const std::string& key) const;         // 0 for what is no number
    FIELDS(Data)
};

struct EnemyModel {
    int Level = 0;
    int PlayerLevelMin = 0, PlayerLevelMax = 0;  // both included
    float MovementSpeed = 0, MaxHP = 0;
    float PlayerDetectionRadius = 0;  // metres
    std::string ContainerId;          // what it drops
    std::string NameKey, Prefab;
    creatures::AdditionalEnemyData AdditionalEnemyData;
    std::vector<std::string> Weapons;
    int Stamina = 0;
    float WalkSpeed = 0;
    float VisibleAngle = 0;  // degrees
    std::string GameOverReason;
    bool GiveExp = false;
    std::vector<EnemyWeaponEntity> WeaponEntities;  // those of Weapons that there are
    std::string Uid;

    const EnemyWeaponEntity& GetFirstWeapon() const { return WeaponEntities.at(0); }
    const EnemyWeaponEntity& GetSecondWeapon() const { return WeaponEntities.at(1); }
    bool HasSecondWeapon() const { return WeaponEntities.size() > 1; }
    FIELDS(Level, PlayerLevelMin, PlayerLevelMax, MovementSpeed, MaxHP, PlayerDetectionRadius, ContainerId, NameKey,
           Prefab, AdditionalEnemyData, Weapons, Stamina, WalkSpeed, VisibleAngle, GameOverReason, GiveExp)
};

}  // namespace creatures
