#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Maths.h"

#include <memory>
#include <string>

namespace engine {
struct Sprite;
}

namespace ui {

ENUM(HintType, Status, Item)
ENUM(HintViewType, Base, Center, CenterWithButton)
ENUM(HintDirection, Under, Above, Left, Right, UnderRight, RightAbove)  // the box's side of its anchor

struct HintStatusData {
    std::string Uid, LocalKey;  // for the statistics, and for the texts
    std::string Header, Text;
    engine::Callback<const HintStatusData&> OnHintClick;
    engine::Callback<> OnButtonClick;
    std::shared_ptr<engine::Sprite> ButtonIcon;
    std::string VideoButtonText;
    bool IsVideoButton = false, WithFreeButton = false;

    engine::Vector2 Point;  // in the interface's space
    HintDirection Direction = HintDirection::Under;
    bool WithHeader = true;
    bool IsNoCloseByPress = false;
    engine::Callback<> OnClose;
};

}  // namespace ui
