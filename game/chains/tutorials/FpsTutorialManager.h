#pragma once
#include "game/ui/windows/WindowManager.h"

namespace ui {
struct OnBack;
}

namespace chains {

ENUM(EFpsTutorialType, Movement, Look, NormalAttackMode, AutoAttackMode, PickAttackMode)

// Teaches the controls over a dimmed world. There are no such lessons yet: it closes at once.
class FpsTutorialManager final
    : public engine::Extends<ui::AbstractWindowManager, ui::IPopUp, ui::IOpen<EFpsTutorialType>> {
public:
    explicit FpsTutorialManager(ui::OnBack& onBack) : Extends(nullptr), _onBack(onBack) {}
    void Open(EFpsTutorialType) override {}
    void Show() override;
    void Listen() override {}

private:
    ui::OnBack& _onBack;
};

}  // namespace chains
