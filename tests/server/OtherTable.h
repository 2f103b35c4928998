// A copy of the game's content in which one of the tables says something else.
#pragma once

#include "TemporaryFolder.h"
#include "engine/Files.h"
#include "engine/TextTools.h"

#include <functional>

// Builds a temporary folder that mirrors "content" by symbolic links and has one real file, the
// table whose lines have gone through `change`. A server or world that gets Path() as its content
// reads the changed table there, and everything else from the original files.
class OtherTable {
public:
    // table: its name without "Harvolen_". change: gets the cells of each row
    OtherTable(const std::string& table, const std::function<void(List<std::string>& cells)>& change) {
        namespace fs = std::filesystem;
        const std::string changed = "tables/Harvolen_" + table + ".txt";
        // The target has to be absolute, as a relative one would be looked up from the temporary
        // folder.
        const auto link = [&](const fs::path& path) {
            fs::create_symlink(fs::absolute("content" / path), content.Path() / path);
        };
        // "tables" can't be a link itself, or the changed table would land in the real content.
        for (const auto& each : fs::directory_iterator("content"))
            if (each.path().filename() != "tables") link(each.path().filename());
        fs::create_directory(content.Path() + "/tables");
        for (const auto& each : fs::directory_iterator("content/tables"))
            if ("tables" / each.path().filename() != changed) link("tables" / each.path().filename());
        List<std::string> rows;
        for (const std::string& row : SplitLines(*Files::Read("content/" + changed))) {
            List<std::string> cells = Split(row, "\t");
            change(cells);
            rows.Add(Join(cells, "\t"));
        }
        if (!Files::Write(Path() + "/" + changed, Join(rows, "\n")))
            throw std::runtime_error("The table isn't written");
    }
    const std::string& Path() const { return content.Path(); }

private:
    TemporaryFolder content;
};
