#pragma once
#include "engine/scene/Installer.h"

#include <string>
#include <vector>

namespace ui {

struct TableSettings {
    bool IsDownload = false;
    std::string Table;  // its name in content/tables
    FIELDS(IsDownload, Table)
};

// Which tables a spreadsheet fills.
class TablesSettings final : public engine::Installer {
public:
    FIELDS_AFTER(engine::Installer, Settings)
    void InstallBindings() override {}
    std::vector<TableSettings> Settings;
};

}  // namespace ui
