// Holds templates and code to what the descriptions of the classes name.
#include "EngineTest.h"

#include "engine/Files.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/template/Templates.h"

#include <filesystem>
#include <unordered_set>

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

// How the references of a field end in the templates that hold its class.
struct Ends {
    int Placed = 0, Missing = 0;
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
        if (count == 0 && type.Element->Is != FieldType::Value) ++ends.Missing;
        for (int i = 0; i < count; ++i) CountEnds(*type.Element, type.At(field, i), ends);
    } else if (type.Is != FieldType::Value) {
        const Referable* target = type.Read(field);
        ++(target && !IsUnplaced(target) ? ends.Placed : ends.Missing);
    }
}

struct Seen {
    std::map<std::string, Ends> References; // by Class.Field
    Names Inside;                           // classes that stand in the templates of others
};
void Look(const SceneObject& object, Seen& seen, bool isRoot = true) {
    if (object.Name() == "Unplaced") return;
    for (const Ref<Component>& part : object.Components()) {
        if (!isRoot) seen.Inside.insert(ClassInfo::Of(*part).Name);
        for (const ClassInfo* type = &ClassInfo::Of(*part); type; type = type->Base())
            for (const FieldInfo& field : type->Fields) {
                Ends here;
                CountEnds(*field.Type, field.In(*part), here);
                if (here.Placed + here.Missing == 0) continue;
                Ends& all = seen.References[fmt::format("{}.{}", type->Name, field.Name)];
                ++(here.Missing ? all.Missing : all.Placed);
            }
    }
    for (int i = 0; i < object.ChildCount(); ++i) Look(*object.Child(i), seen, false);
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

using Words = std::unordered_set<std::string_view>;

// Takes out the operations that a source text uses: in no comment, description, declaration or definition.
void DropUsed(const std::string& source, Words& operations) {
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
        if (isUse) operations.erase(std::string_view(text).substr(i, end - i));
        beforeAt = end - 1;
        earlier = before;
        before = text[beforeAt];
        i = end - 1;
    }
}

// The same for what layouts bind or set: click=Open(3) and Max=9 (SetMax).
void DropBound(const std::vector<LayoutEntry>& entries, Words& operations) {
    for (const LayoutEntry& entry : entries) {
        for (const auto& [name, value] : entry.Attributes) {
            operations.erase("Set" + name);
            operations.erase(std::string_view(value).substr(0, value.find('(')));
        }
        DropBound(entry.Inside, operations);
    }
}

class DescriptionsTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Templates::ReadFolder("content/layout");
        for (const auto& path : FilesBelow("content/layout", {".layout"})) names.push_back(path.stem().string());
    }
    static void ExpectNone(const std::string& found) {
        EXPECT_EQ(found, "") << "Wire them, take them out of the description, or mark them there as OPTIONAL.";
    }
    std::vector<std::string> names;
};
} // namespace

TEST_F(DescriptionsTest, LayoutsFillTheReferences) {
    Seen seen;
    std::map<std::string, std::string> complaints; // by the class of the template
    for (const std::string& name : names) {
        const int before = Logged.Count();
        const Ref<SceneObject> made = Templates::MakeAsleep(name);
        if (!made) continue; // of a base that others look like
        Look(*made, seen);
        const std::string& type = Templates::FindLayout(name)->front().Name;
        for (int i = before; i < Logged.Count(); ++i) complaints[type] += name + ": " + Logged[i].Text + "\n";
        SceneObject::Destroy(made);
        App::RunFrame(0);
    }
    // A part alone lacks what binds its buttons around it; inside, it would complain again.
    for (const auto& [type, text] : complaints)
        if (!seen.Inside.contains(type)) ADD_FAILURE() << text;

    std::string missing;
    for (const auto& [name, ends] : seen.References) {
        const size_t dot = name.find('.');
        if (ends.Placed == 0 && !OptionalParts::Has(name.substr(0, dot), name.substr(dot + 1))) missing += name + "\n";
    }
    ExpectNone(missing);
}

TEST_F(DescriptionsTest, LayoutsOrCodeUseTheOperations) {
    std::string sources;
    for (const auto& path : FilesBelow("src", {".cpp", ".h"})) sources += Files::Read(path.string()).value_or("");
    Words unused;
    const List<const ClassInfo*> all = ClassInfo::All();
    for (const ClassInfo* type : all)
        for (const ActionInfo& action : type->Actions) unused.insert(action.Name);
    DropUsed(sources, unused);
    for (const auto& path : FilesBelow("content/animations", {".json"})) // their events call some
        DropUsed(Files::Read(path.string()).value_or(""), unused);
    for (const std::string& name : names)
        if (const auto* layout = Templates::FindLayout(name)) DropBound(*layout, unused);

    std::string found;
    for (const ClassInfo* type : all)
        for (const ActionInfo& action : type->Actions) {
            if (!unused.contains(action.Name) || OptionalParts::Has(type->Name, action.Name)) continue;
            const bool isOfTests = sources.find(fmt::format("COMPONENT({},", type->Name)) == std::string::npos;
            if (!isOfTests) found += fmt::format("{}.{}\n", type->Name, action.Name);
        }
    ExpectNone(found);
}
