#pragma once
#include <string>

// All motions of a kind of figure on one sheet, each from its start to its end.
void ShowFigure(const std::string& kind, const std::string& file);
