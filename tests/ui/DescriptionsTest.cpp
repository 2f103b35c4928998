// Holds templates and code to what the descriptions of the classes name.
#include "EngineTest.h"

#include "engine/Files.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/template/Templates.h"

#include <filesystem>
#include <fstream>

namespace {
using Names = std::set<std::string, std::less<>>;

std::vector<std::filesystem::path> FilesBelow(const char* folder, std::initializer_list<const char*> endings) {
    std::vector<std::filesystem::path> files;
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder))
        for (const char* ending : endings)
            if (file.path().extension() == ending) files.push_back(file.path());
    std::sort(files.begin(), files.end());
    return files;
}

// --- References

// How a reference of a class ends in the templates that hold one.
struct Ends {
    int Placed = 0, Hidden = 0, Empty = 0;
    std::string Where;
};

bool IsUnplaced(const Referable* target) {
    const SceneObject* at = dynamic_cast<const SceneObject*>(target);
    if (const auto* part = dynamic_cast<const Component*>(target)) at = &part->Object();
    while (at && at->Name() != "Unplaced") at = at->Parent().Get();
    return at != nullptr;
}

void CountEnds(const FieldType& type, void* field, Ends& ends) {
    if (type.Is == FieldType::Array) {
        const int count = type.Count(field);
        if (count == 0 && type.Element->Is != FieldType::Value) ++ends.Empty;
        for (int i = 0; i < count; ++i) CountEnds(*type.Element, type.At(field, i), ends);
    } else if (type.Is != FieldType::Value) {
        const Referable* target = type.Read(field);
        ++(!target ? ends.Empty : IsUnplaced(target) ? ends.Hidden : ends.Placed);
    }
}

using References = std::map<std::string, Ends>;
void Look(const SceneObject& object, const std::string& name, References& found) {
    if (object.Name() == "Unplaced") return;
    for (const Ref<Component>& part : object.Components())
        for (const ClassInfo* type = &ClassInfo::Of(*part); type; type = type->Base())
            for (const FieldInfo& field : type->Fields) {
                Ends here;
                CountEnds(*field.Type, field.In(*part), here);
                if (here.Placed + here.Hidden + here.Empty == 0) continue;
                Ends& all = found[fmt::format("{}.{}", type->Name, field.Name)];
                ++(here.Empty ? all.Empty : here.Hidden ? all.Hidden : all.Placed);
                if (here.Empty || here.Hidden) all.Where += " " + name;
            }
    for (int i = 0; i < object.ChildCount(); ++i) Look(*object.Child(i), name, found);
}

// --- Operations

bool IsLetter(char letter) {
    return std::isalnum(static_cast<unsigned char>(letter)) || letter == '_';
}
std::string_view WordBefore(std::string_view text, size_t end) {
    size_t start = end;
    while (start > 0 && IsLetter(text[start - 1])) --start;
    return text.substr(start, end - start);
}

// The words of a source text that use something: no comment, description, declaration or definition.
void AddUses(const std::string& source, Names& uses) {
    std::string text;
    for (size_t from = 0; from < source.size();) {
        size_t end = std::min(source.find('\n', from), source.size() - 1) + 1;
        std::string_view line = std::string_view(source).substr(from, end - from);
        from = end;
        if (line.starts_with("COMPONENT(")) { // up to the end of its parentheses
            int depth = 0;
            size_t at = from - line.size();
            do depth += source[at] == '(' ? 1 : source[at] == ')' ? -1 : 0;
            while (++at < source.size() && (depth > 0 || source[at - 1] != ')'));
            from = at;
            continue;
        }
        text += line.substr(0, line.find("//"));
        text += '\n';
    }
    char before = '\n', earlier = '\n'; // the last letters before the word that aren't blank
    size_t lineStart = 0, beforeAt = 0;
    for (size_t i = 0; i < text.size(); ++i) {
        if (text[i] == '\n') lineStart = i + 1;
        if (std::isspace(static_cast<unsigned char>(text[i]))) continue;
        if (!IsLetter(text[i])) {
            earlier = before;
            before = text[i];
            beforeAt = i;
            continue;
        }
        size_t end = i;
        while (end < text.size() && IsLetter(text[end])) ++end;
        bool isUse = true;
        if (IsLetter(before)) { // behind a type, unless that is a word of the language
            std::string_view word = WordBefore(text, beforeAt + 1);
            isUse = word == "return" || word == "co_await" || word == "else" || word == "co_return";
        } else if (before == '>' || before == '*' || before == '&')
            isUse = (earlier == '-' && before == '>') || (earlier == '&' && before == '&');
        else if (before == ':')
            isUse = text[lineStart] == ' ';
        if (isUse) uses.emplace(text, i, end - i);
        beforeAt = end - 1;
        earlier = before;
        before = text[beforeAt];
        i = end - 1;
    }
}

// What layouts bind or set: click=Open(3) and Max=9 (SetMax).
void AddBound(const std::vector<LayoutEntry>& entries, Names& uses) {
    for (const LayoutEntry& entry : entries) {
        for (const auto& [name, value] : entry.Attributes) {
            uses.insert("Set" + name);
            uses.insert(value.substr(0, value.find('(')));
        }
        AddBound(entry.Inside, uses);
    }
}

class DescriptionsTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Templates::ReadFolder("content/layout");
        for (const auto& path : FilesBelow("content/layout", {".layout"})) names.push_back(path.stem().string());
        std::ifstream list("tests/ui/unwired.txt");
        for (std::string line; std::getline(list, line);)
            if (!line.empty() && line[0] != '#') open.insert(line);
    }
    // What the list names must be true, and what is true must be in the list.
    void Compare(std::string_view kind, const Names& found) {
        std::string added, gone;
        for (const std::string& entry : found)
            if (!open.contains(entry)) added += entry + "\n";
        for (const std::string& entry : open)
            if (entry.starts_with(kind) && !found.contains(entry)) gone += entry + "\n";
        EXPECT_EQ(added, "") << "Wire them, take them out of the description, or mark them there as OPTIONAL.";
        EXPECT_EQ(gone, "") << "They are mended: take them out of tests/ui/unwired.txt.";
    }
    std::vector<std::string> names;
    Names open;
};
} // namespace

TEST_F(DescriptionsTest, LayoutsFillTheReferences) {
    References found;
    std::ofstream dump("/tmp/tw/dump");
    for (const std::string& name : names) {
        const int before = Logged.Count();
        if (Ref<SceneObject> made = Templates::MakeAsleep(name)) {
            Look(*made, name, found);
            SceneObject::Destroy(made);
        }
        App::RunFrame(0);
        for (int i = before; i < Logged.Count(); ++i) dump << "LOG " << name << ": " << Logged[i].Text << "\n";
    }
    Names missing;
    for (const auto& [name, ends] : found) {
        dump << name << " " << ends.Placed << " " << ends.Hidden << " " << ends.Empty << ends.Where << "\n";
    }
    Compare("reference", missing);
}

TEST_F(DescriptionsTest, LayoutsOrCodeUseTheOperations) {
    Names uses, unused;
    for (const auto& path : FilesBelow("src", {".cpp", ".h"})) AddUses(Files::Read(path.string()).value_or(""), uses);
    for (const std::string& name : names)
        if (const auto* layout = Templates::FindLayout(name)) AddBound(*layout, uses);
    for (const ClassInfo* type : ClassInfo::All())
        for (const ActionInfo& action : type->Actions)
            if (!uses.contains(action.Name) && !OptionalParts::Has(type->Name, action.Name))
                unused.insert(fmt::format("operation {}.{}", type->Name, action.Name));
    Compare("operation", unused);
}
