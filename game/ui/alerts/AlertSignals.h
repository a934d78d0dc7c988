/*
 * Carries requests to show or hide banners; AlertsManager listens to all three signals.
 */
#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace ui {

enum class AlertTypes;
struct AlertValue;

struct AlertsShow : engine::Signal<std::string> {};
struct AlertsWithOwnDataShow : engine::Signal<const AlertValue&> {};
struct AlertsHide : engine::Signal<AlertTypes> {};

}  // namespace ui
