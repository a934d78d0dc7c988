#pragma once
#include <string>

namespace markers {

struct InteractivePointRecipeValue;

struct IInteractivePointRecipesDataService {
    virtual ~IInteractivePointRecipesDataService() = default;
    virtual const InteractivePointRecipeValue* TryGet(const std::string& uid) const = 0;  // none for an unknown one
};

}  // namespace markers
