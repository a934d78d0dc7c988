#pragma once
#include "engine/container/Container.h"

#include <string>

namespace ads {

// Called where an advert could stand between two things that the player does. It shows none, and goes on at once.
class InterstitialShow final : public engine::Implements<> {
public:
    void Show(const std::string& /*place*/, const engine::Callback<>& onComplete) { onComplete(); }
};

}  // namespace ads
