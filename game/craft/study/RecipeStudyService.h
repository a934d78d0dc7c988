#pragma once
#include "engine/container/Container.h"
#include "game/craft/study/IRecipeStudyService.h"

namespace craft {

class RecipeStudyService final : public engine::Implements<IRecipeStudyService> {
public:
    bool HasNotStudiedVariants(const std::string&) override { return false; }
    void OpenStudyWindow(const std::string&) override {}
    void Study(RecipeModel&) override {}
};

}  // namespace craft
