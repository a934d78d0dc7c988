#pragma once
#include <string>

namespace money {

enum class CoinsType;

// What the player has of each currency.
struct ICoins {
    virtual ~ICoins() = default;
    virtual int Get(CoinsType type) = 0;
    virtual int Get(const std::string& itemUid) = 0;  // "SoftCoin", "Ferrite", "Dublon"; 0 for any other
    virtual int GetRuby() = 0;                        // dublons
};

}  // namespace money
