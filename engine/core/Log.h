#pragma once
#include <exception>
#include <string_view>

namespace engine {

// An exception out of a call into the game: to the log with its place and stack; the frame goes on.
void ReportException(std::string_view where, std::exception_ptr error);

}  // namespace engine
