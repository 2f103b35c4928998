/*
 * Write switches the language and listens to Localization::Untranslated while four steps look up
 * texts of different kinds. The steps ignore the results: the listener passes each reported text
 * to MissingTexts, which drops repeats and builds both output files in memory. A step's other duty
 * is to set the shared place before its lookups, because Note reads it at that moment.
 */
#include "tools/UntranslatedTexts.h"

#include "engine/App.h"
#include "engine/Files.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/template/Templates.h"
#include "game/Localization.h"
#include "tables/TableReader.h"

#include <filesystem>
#include <regex>
#include <unordered_set>

namespace {
// Quotes a CSV field where a reader could misread it, and doubles the quotes inside: 5" nail
// becomes "5"" nail". Blanks at either end count too, since some readers trim them.
std::string Quoted(const std::string& field) {
    const bool isPlain =
        field.find_first_of(",\"\n\r") == field.npos && !field.starts_with(' ') && !field.ends_with(' ');
    return isPlain ? field : '"' + ReplaceAll(field, "\"", "\"\"") + '"';
}

std::vector<std::filesystem::path> FilesIn(const std::string& folder, std::initializer_list<const char*> endings) {
    std::vector<std::filesystem::path> files;
    std::error_code error;
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder, error))
        for (const char* ending : endings)
            if (file.path().extension() == ending) files.push_back(file.path());
    // The order of a directory walk isn't specified. Sorting keeps the output the same from run to
    // run, as the first place found is the one noted.
    std::sort(files.begin(), files.end());
    return files;
}

// The texts without a translation that were found so far.
struct MissingTexts {
    std::string Sheet, Places;
    std::string Place; // where the texts that are looked up now come from
    std::unordered_set<std::string> Known;

    void Note(std::string_view korean) {
        // Numbers go before the comparison, so "3개" and "5개" both become "#개" and share one row.
        // Known gets a text only after the test for Hangul, so its size equals the number of rows.
        const std::string text = Localization::WithoutNumbers(korean);
        if (!Localization::HasHangul(text) || !Known.insert(text).second) return;
        Sheet += Quoted(text) + ",\n";
        // Line breaks are written as \n, so that each text keeps to one line.
        Places += Place + "\t" + ReplaceAll(text, "\n", "\\n") + "\n";
    }
};

// --- Each of these looks up all texts of one kind, and notes in `place` where they come from

void AskForTerms(const std::string& content, std::string& place) {
    for (const auto& path : FilesIn(content + "/texts/ko", {".csv"})) {
        LanguageSource texts;
        texts.Import(Files::Read(path.string()).value_or(""));
        for (const std::string& term : texts.Terms("Korean")) {
            place = path.stem().string() + ": " + term;
            Localization::Find(term);
        }
    }
}
void AskForTables(const std::string& content, std::string& place) {
    for (const auto& path : FilesIn(content + "/tables", {".txt"})) {
        place = "table " + path.stem().string();
        TableResource::Read(path.stem().string(), Files::Read(path.string()).value_or(""));
    }
}
void AskForLayouts(const std::string& content, std::string& place) {
    for (const auto& path : FilesIn(content, {".layout", ".template"})) {
        const std::string name = path.stem().string();
        place = "layout " + path.parent_path().filename().string() + "/" + name;
        if (!Templates::FindLayout(name)) Templates::SetLayout(name, Files::Read(path.string()).value_or(""));
        if (const Ref<SceneObject> made = Templates::MakeAsleep(name)) SceneObject::Destroy(made);
        // Runs before the next file changes the place, so what this frame looks up still counts
        // for this layout.
        App::RunFrame(0);
    }
}
// Finds quoted texts with a blank in them. A single word is the name of an invented character.
void AskForServerTexts(const std::string& content, std::string& place) {
    // A backslash takes the next character with it, so an escaped quote doesn't end the text. The
    // raw string needs its delimiter because the pattern itself contains a bracket followed by a
    // quote.
    static const std::regex literal(R"re("((?:[^"\\\n]|\\.)*)")re");
    for (const auto& path : FilesIn(content + "/../server", {".cpp", ".h"})) {
        place = "server " + path.stem().string();
        const std::string code = Files::Read(path.string()).value_or("");
        for (auto found = std::sregex_iterator(code.begin(), code.end(), literal); found != std::sregex_iterator();
             ++found) {
            const std::string text = (*found)[1].str();
            // Imitates the finished sentence: "남은 시간 {}초" is looked up as "남은 시간 0초" and, if
            // untranslated, noted as "남은 시간 #초". An escaped \n becomes a real line break, as it
            // would in the compiled text.
            if (text.find(' ') != text.npos) Localization::Say(ReplaceAll(ReplaceAll(text, "{}", "0"), "\\n", "\n"));
        }
    }
}
} // namespace

std::optional<int> UntranslatedTexts::Write(const std::string& content, const std::string& language,
                                            const std::string& file) {
    MissingTexts missing{.Sheet = "Korean," + language + "\n"};
    const std::string before = Localization::Language();
    Localization::SetLanguage(language);
    const int token = Localization::Untranslated.Add([&](std::string_view korean) { missing.Note(korean); });
    // The order decides which place is noted: a text found both among the terms and in a table is
    // listed under its term.
    AskForTerms(content, missing.Place);
    AskForTables(content, missing.Place);
    AskForLayouts(content, missing.Place);
    AskForServerTexts(content, missing.Place);
    // The listener refers to the local variable missing, so it must be gone before Write returns.
    Localization::Untranslated.Remove(token);
    Localization::SetLanguage(before);
    // If the table can't be written, the places aren't tried. If just the places fail, the table
    // stays on disk although nothing is returned.
    if (!Files::Write(file, missing.Sheet) || !Files::Write(file + ".places", missing.Places)) return std::nullopt;
    return static_cast<int>(missing.Known.size());
}
