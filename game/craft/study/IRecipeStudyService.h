#pragma once
#include <string>

namespace craft {

class RecipeModel;

// Blueprints are studied once, for a price; then what they show can be made.
struct IRecipeStudyService {
    virtual ~IRecipeStudyService() = default;
    virtual bool IsToStudy(const std::string& blueprint) = 0;
    virtual void OpenStudyWindow(const std::string& blueprint) = 0;  // the craft window, on its recipe
    virtual void Study(RecipeModel& recipe) = 0;
};

}  // namespace craft
