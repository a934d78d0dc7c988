#pragma once
// The hard currency.

#include "engine/core/Signal.h"

#include <string>

namespace offers::dublon {

struct Add : engine::Signal<int, std::string /*placement*/> {};
struct Subtract : engine::Signal<int, engine::Callback<> /*done*/, engine::Callback<> /*not enough*/, std::string> {};
// With enough of it `enough` gets what pays when called.
struct DelayedSubtract
    : engine::Signal<int, engine::Callback<engine::Callback<>> /*enough*/, engine::Callback<> /*paid*/, std::string> {};
struct Refresh : engine::Signal<int /*was*/, int /*is*/> {};

}  // namespace offers::dublon
