// Checks that layouts or code use every operation that the descriptions of the classes name.
#include "DescriptionsTest.h"

#include "engine/Files.h"
#include "engine/TextTools.h"

#include <unordered_set>

namespace {
bool IsLetter(char letter) {
    return std::isalnum(static_cast<unsigned char>(letter)) || letter == '_';
}
// Calls `use` with each word of a text.
template <typename Use>
void ForEachWord(std::string_view text, const Use& use) {
    for (size_t start = 0; start < text.size(); ++start) {
        if (!IsLetter(text[start])) continue;
        size_t end = start;
        while (end < text.size() && IsLetter(text[end])) ++end;
        use(text.substr(start, end - start));
        start = end;
    }
}

using Words = std::unordered_set<std::string_view>;

// What follows the description of a class with which this source begins.
std::string_view AfterDescription(std::string_view source) {
    int open = 0; // parentheses
    for (size_t at = 0; at < source.size(); ++at) {
        if (source[at] == '(') ++open;
        if (source[at] == ')' && --open == 0) return source.substr(at + 1);
    }
    return {};
}

// The bodies of functions in a source file or a header, without comments and the descriptions of classes. Their lines
// are indented by `depth` blanks or more; a short body stands behind the brace of a line.
std::string BodiesIn(std::string_view source, size_t depth) {
    std::string bodies;
    while (!source.empty()) {
        if (source.starts_with("COMPONENT(")) {
            source = AfterDescription(source);
            continue;
        }
        const std::string_view line = source.substr(0, source.find('\n')), code = line.substr(0, line.find("//"));
        const size_t start = code.find_first_not_of(' ') >= depth ? 0 : code.find('{');
        if (start != code.npos) {
            bodies += code.substr(start);
            bodies += '\n';
        }
        source.remove_prefix(std::min(line.size() + 1, source.size()));
    }
    return bodies;
}

// Which of these words a text has.
Names WordsIn(std::string_view text, const Words& words) {
    Names found;
    ForEachWord(text, [&](std::string_view word) {
        if (words.contains(word)) found.emplace(word);
    });
    return found;
}

// The header of a source file, which is the first one that it includes.
std::string HeaderOf(const std::string& source) {
    constexpr std::string_view include = "#include \"";
    const size_t start = source.find(include);
    if (start == source.npos) return "";
    const size_t from = start + include.size();
    return Files::Read("src/" + source.substr(from, source.find('"', from) - from)).value_or("");
}

// Operations that a source calls by their names, whichever class has them: RunAction("EscapeClose").
Names CalledByNameIn(std::string_view source) {
    Names called;
    constexpr std::string_view call = "Action(";
    for (size_t at = source.find(call); at != source.npos; at = source.find(call, at)) {
        const std::string_view rest = source.substr(at, source.find('\n', at) - at); // of the line
        const auto parts = Split(rest, "\""); // every second one stands in quotes
        for (int i = 1; i < parts.Count(); i += 2) called.emplace(parts[i]);
        at += rest.size();
    }
    return called;
}

using Classes = std::unordered_map<std::string_view, const ClassInfo*>;

// The classes whose names stand in a source.
std::set<const ClassInfo*> NamedIn(std::string_view source, const Classes& classes) {
    std::set<const ClassInfo*> named;
    ForEachWord(source, [&](std::string_view word) {
        if (const auto type = classes.find(word); type != classes.end()) named.insert(type->second);
    });
    return named;
}

// All operations that classes describe, and which of them are used.
class Operations {
public:
    Operations() {
        for (const ClassInfo* type : ClassInfo::All()) {
            classes[type->Name] = type;
            for (const ActionInfo& action : type->Actions) names.insert(action.Name);
        }
    }
    void BoundTo(const ClassInfo& type, std::string_view operation) {
        Use(&type, [&](std::string_view name) { return name == operation; });
    }
    // Counts an operation as used wherever a function has a word like it, be it the name of something else. A header
    // also declares operations, within its classes, so the bodies there lie deeper. Classes with operations stand in
    // headers only: in a source file their declarations would count as uses.
    void ReadSource(const std::string& source, bool isHeader) {
        constexpr size_t InFunction = 4, InFunctionOfClass = 8; // how far clang-format indents bodies
        const Names words = WordsIn(BodiesIn(source, isHeader ? InFunctionOfClass : InFunction), names);
        calledByName.merge(CalledByNameIn(source));
        for (const ClassInfo* type : NamedIn(source + HeaderOf(source), classes)) {
            Use(type, [&](std::string_view name) { return words.contains(name); });
            if (source.find(fmt::format("COMPONENT({},", type->Name)) != source.npos) ofTheGame[type->Name] = type;
        }
    }
    // Events of animations also call operations.
    void ReadAnimation(const std::string& text) { calledByName.merge(WordsIn(text, names)); }
    Names Unused() const {
        Names found;
        for (const auto& [name, type] : ofTheGame)
            for (const ActionInfo& action : type->Actions)
                if (!IsUsed(type, action.Name) && !IsMarkedOptional(name, action.Name))
                    found.insert(fmt::format("{}.{}", name, action.Name));
        return found;
    }

private:
    // Whoever uses a class may also mean an operation of one of its bases.
    template <typename F>
    void Use(const ClassInfo* type, F isUsed) {
        for (; type; type = type->Base())
            for (const ActionInfo& action : type->Actions)
                if (isUsed(action.Name)) used.insert(&action);
    }
    // An operation also counts as used when a base describes it, too, and is used.
    bool IsUsed(const ClassInfo* type, std::string_view operation) const {
        for (; type; type = type->Base())
            for (const ActionInfo& action : type->Actions)
                if (action.Name == operation && used.contains(&action)) return true;
        return calledByName.contains(operation);
    }

    std::set<const ActionInfo*> used;
    Words names; // of all operations
    Classes classes;
    Names calledByName;                                // called by their names, whichever class has them
    std::map<std::string, const ClassInfo*> ofTheGame; // without the classes of tests
};
} // namespace

TEST_F(DescriptionsTest, LayoutsOrCodeUseTheOperations) {
    Operations operations;
    Templates::OnBind = [&](const SceneObject& by, const Component& part, std::string_view operation) {
        if (!IsUnplaced(&by)) operations.BoundTo(ClassInfo::Of(part), operation);
    };
    for (const auto& path : FilesBelow("content/packs", {".template"})) {
        names.push_back(path.string());
        Templates::SetLayout(path.string(), Files::Read(path.string()).value_or(""));
    }
    for (const std::string& name : names) {
        if (const Ref<SceneObject> made = Templates::MakeAsleep(name)) SceneObject::Destroy(made);
        App::RunFrame(0);
    }
    Templates::OnBind = nullptr;
    for (const auto& path : FilesBelow("src", {".cpp", ".h"}))
        operations.ReadSource(Files::Read(path.string()).value_or(""), path.extension() == ".h");
    for (const auto& path : FilesBelow("content/animations", {".json"}))
        operations.ReadAnimation(Files::Read(path.string()).value_or(""));
    ExpectNone(operations.Unused());
}
