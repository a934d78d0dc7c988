#pragma once
// The colours that buildings come in.

#include "engine/core/Fields.h"
#include "engine/core/Maths.h"

#include <string>

namespace player {

ENUM(ESkinType, None, Color)

struct SkinValue {
    std::string Uid;  // of the recipe's variant
    ESkinType Type = ESkinType::None;
    std::string Icon;
    engine::Color SkinColor, UiIconColor;  // of the building; of the icon
    FIELDS(Uid, Type, Icon, SkinColor, UiIconColor)
};

struct ISkinsDataService {
    virtual ~ISkinsDataService() = default;
    virtual const SkinValue* TryGetSkin(const std::string& uid) const = 0;  // none without one
};

// What the next building will wear.
struct ISkinsSelector {
    virtual ~ISkinsSelector() = default;
    virtual const SkinValue* TryGetSelected() const = 0;
    virtual void Select(const std::string& skin) = 0;
    virtual void Deselect() = 0;
};

// On the root of a building that can be coloured.
struct ISkinComponent {
    virtual ~ISkinComponent() = default;
    virtual void Set(engine::Color color) = 0;
};

}  // namespace player
