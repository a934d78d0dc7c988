#pragma once
#include <string>

// "Wolf": all motions of a kind of figure on one sheet, each from its start to its end. "Wolf/Run": one of them, large
// and from two sides.
void ShowFigure(const std::string& name, const std::string& file);
