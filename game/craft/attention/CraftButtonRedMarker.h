#pragma once
#include "game/ui/widgets/RedMarkerView.h"

namespace craft {

class RecipesState;

// Shows on the button that opens the craft window how many recipes could be studied now.
class CraftButtonRedMarker final : public ui::RedMarkerView {
public:
    void Inject(RecipesState* recipes) { _recipesState = recipes; }
    FIELDS_AFTER(ui::RedMarkerView)

private:
    void Start() override;
    void Refresh();
    RecipesState* _recipesState = nullptr;
};

}  // namespace craft
