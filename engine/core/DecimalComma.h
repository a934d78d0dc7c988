#pragma once

namespace engine {

void SetDecimalComma(bool on);  // Format writes 1 234,5 in place of 1,234.5

}  // namespace engine
