// For tests that compare templates and code with the descriptions of the classes.
#pragma once

#include "EngineTest.h"

#include "engine/Files.h"
#include "engine/SceneObject.h"
#include "engine/template/Templates.h"
#include "engine/template/Widgets.h"

#include <filesystem>

using Names = std::set<std::string, std::less<>>;

// Whether the object was only made to fill a field, as no layout places one.
inline bool IsUnplaced(const Referable* target) {
    // Walks up from the object, or from the object that a component belongs to, until it meets one
    // of the two areas. Null ends as false, so callers have to check for it themselves.
    const SceneObject* at = dynamic_cast<const SceneObject*>(target);
    if (const auto* part = dynamic_cast<const Component*>(target)) at = &part->Object();
    while (at && at->Name() != HiddenAreaName && at->Name() != PlainAreaName) at = at->Parent().Get();
    return at != nullptr;
}

// Endings include the dot and must match exactly. The folder is relative to the working directory,
// and a missing one throws.
inline std::vector<std::filesystem::path> FilesBelow(const char* folder, std::initializer_list<const char*> endings) {
    std::vector<std::filesystem::path> files;
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder))
        for (const char* ending : endings)
            if (file.path().extension() == ending) files.push_back(file.path());
    // The order of a directory iterator is unspecified; sorting makes each run take the files in
    // the same order.
    std::sort(files.begin(), files.end());
    return files;
}

// Whether the source of that class marks the part as OPTIONAL (engine/template/Optional.h).
inline bool IsMarkedOptional(std::string_view type, std::string_view part) {
    // Reading all sources is slow, so it happens once, on the first call.
    static const Names marked = [] {
        // With the line break in front, a mark counts only at the start of a line, not indented or
        // within a comment.
        constexpr std::string_view mark = "\nOPTIONAL(";
        Names found; // "class.part"
        for (const auto& path : FilesBelow("src", {".cpp"})) {
            const std::string source = Files::Read(path.string()).value();
            for (size_t at = source.find(mark); at != source.npos; at = source.find(mark, at + 1)) {
                const size_t from = at + mark.size();
                // The first word is the class, the others are its parts: "Window, Title, Icon"
                // gives "Window.Title" and "Window.Icon". Line breaks separate words as well, so a
                // list may span lines.
                std::string words = source.substr(from, source.find(')', from) - from);
                std::ranges::replace(words, ',', ' ');
                std::istringstream read(words);
                std::string owner;
                read >> owner;
                for (std::string name; read >> name;) found.insert(owner + "." + name);
            }
        }
        return found;
    }();
    return marked.contains(fmt::format("{}.{}", type, part));
}

class DescriptionsTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Templates::ReadFolder("content/layout");
        Names files;
        for (const auto& path : FilesBelow("content/layout", {".layout"})) files.insert(path.stem().string());
        names.assign(files.begin(), files.end());
        for (const ClassInfo* type : ClassInfo::All()) { // also classes that look like their base
            // Climbs to the nearest class that has a layout file. If that is the class itself, its
            // name is in the list already; if there is none, or the class can't be made, it is
            // left out.
            const ClassInfo* look = type;
            while (look && !files.contains(look->Name)) look = look->Base();
            if (type->Make && look && look != type) names.push_back(type->Name);
        }
    }
    static void ExpectNone(const Names& found) {
        // Comparing the joined names with an empty text shows all of them in one failure.
        EXPECT_EQ(fmt::format("{}", fmt::join(found, "\n")), "")
            << "Wire them, take them out of the description, or mark them there as OPTIONAL.";
    }

    std::vector<std::string> names; // of the templates
};
