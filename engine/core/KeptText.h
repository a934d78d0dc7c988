#pragma once
#include <string_view>

namespace engine {

class Fields;

// For a record that keeps its text: where JSON is being written, this stands between its braces. Elsewhere false.
bool WriteKept(Fields& fields, std::string_view members);

}  // namespace engine
