#pragma once
// Guards the engine's calls into components: what one of them throws is logged, and all others run on.

#include "engine/core/Log.h"
#include "engine/scene/Component.h"

namespace engine {

std::string PlaceOf(const Component& component, const char* step);  // "craft::KettleView.Update on Windows/Kettle"

template <class Call>
void Guarded(const Component& component, const char* step, Call call) {
    try {
        call();
    } catch (...) {
        ReportException(PlaceOf(component, step), std::current_exception());
    }
}

}  // namespace engine
