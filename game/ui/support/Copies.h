#pragma once
#include "engine/scene/Templates.h"

#include <vector>

namespace ui {

// Shows `count` copies of a template below a place. Superfluous ones are hidden, and used again later.
template <class T>
void ShowCopies(std::vector<engine::Ref<T>>& copies, std::size_t count, const T& prefab, engine::SceneObject& place,
                engine::Container& container) {
    while (copies.size() < count) copies.emplace_back(&engine::Instantiate(container, prefab, {.Parent = &place}));
    for (std::size_t i = 0; i < copies.size(); ++i) copies[i]->Object().SetActive(i < count);
}

}  // namespace ui
