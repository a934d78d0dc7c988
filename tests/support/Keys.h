#pragma once
// Features meet through keys such as "location.enter.Loc_Base": one tells it, a table waits for it. A typo on either side
// leaves somebody waiting for ever, and no compiler sees it.

#include <string>

// Whether anything tells this key: a text of the code, whole or pieced together with names that the content knows, or a
// table's row that has a key of its own.
bool IsTold(const std::string& key);
