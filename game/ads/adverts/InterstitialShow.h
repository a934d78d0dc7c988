#pragma once
#include "engine/container/Container.h"

#include <string>

namespace ads {

// Between two things the player does. No advert is shown: it goes on at once.
class InterstitialShow final : public engine::Implements<> {
public:
    void Show(const std::string& /*place*/, const engine::Callback<>& onComplete) { onComplete(); }
};

}  // namespace ads
