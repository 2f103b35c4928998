/*
 * Turns the text of a layout into a tree of entries. ReadLayout goes through it line by line.
 * ReadEntry splits each line into a name and attributes and merges in the looks that it names.
 * Once the tree is complete, RepeatEntries puts filled copies in the place of each "each". All
 * looks are in one map that AddLooks fills, so a look must be added before a text that names it is
 * read. Copied entries share the lists inside them, which is why every change to such a list goes
 * through Change().
 */
#include "engine/template/LayoutText.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/template/LayoutWords.h"

// A name that is already there keeps its place and gets the new value. So a name occurs only once,
// and Find can stop at the first match.
void LayoutAttributes::Set(std::string_view name, std::string value) {
    const auto same = std::ranges::find_if(all, [&](const auto& one) { return one.first == name; });
    if (same == all.end())
        all.emplace_back(name, std::move(value));
    else
        same->second = std::move(value);
}
void LayoutAttributes::Remove(std::string_view name) {
    std::erase_if(all, [&](const auto& one) { return one.first == name; });
}
void LayoutAttributes::Replace(std::string_view mark, std::string_view text) {
    for (auto& [name, value] : all) value = ReplaceAll(value, mark, text);
}

bool LayoutEntries::empty() const {
    return !all || all->empty();
}
// Without a list, both ends are null, and a loop over them does nothing.
const LayoutEntry* LayoutEntries::begin() const {
    return all ? all->data() : nullptr;
}
const LayoutEntry* LayoutEntries::end() const {
    return all ? all->data() + all->size() : nullptr;
}
// Gives this entry a list of its own before it is written to. Only this level is copied: the lists
// further inside stay shared until they are changed themselves. Don't keep the reference while the
// entry is copied, since writing to it would then change the copy, too.
std::vector<LayoutEntry>& LayoutEntries::Change() {
    if (!all)
        all = std::make_shared<std::vector<LayoutEntry>>();
    else if (all.use_count() > 1)
        all = std::make_shared<std::vector<LayoutEntry>>(*all);
    return *all;
}

bool LayoutEntry::IsOn(std::string_view attribute, bool usual) const {
    const std::string* value = Attributes.Find(attribute);
    return value ? *value != "false" : usual;
}

float LayoutEntry::Number(std::string_view attribute, float otherwise) const {
    const std::string* text = Attributes.Find(attribute);
    double value = 0;
    return text && Describe::ParseReal(*text, value) ? static_cast<float>(value) : otherwise;
}

std::vector<float> LayoutEntry::Numbers(std::string_view attribute, size_t count) const {
    std::vector<float> numbers;
    std::string text = Get(attribute);
    // "12,8" has four characters: the first number ends at 2, the second at 4, and 5 is behind the
    // end. "12," counts as two numbers, so its 12 isn't used for all.
    for (size_t at = 0; at <= text.size() && !text.empty();) {
        size_t end = std::min(text.find(',', at), text.size());
        double value = 0;
        Describe::ParseReal(std::string_view(text).substr(at, end - at), value);
        numbers.push_back(static_cast<float>(value));
        at = end + 1;
    }
    numbers.resize(count, numbers.size() == 1 ? numbers[0] : 0);
    return numbers;
}

namespace {
// Takes the next word from a line. A part in quotes may contain blanks, \n and \".
std::string NextWord(std::string_view& line) {
    while (!line.empty() && line.front() == ' ') line.remove_prefix(1);
    std::string word;
    bool quoted = false;
    while (!line.empty() && (quoted || line.front() != ' ')) {
        char letter = line.front();
        line.remove_prefix(1);
        if (letter == '"')
            quoted = !quoted;
        else if (quoted && letter == '\\' && !line.empty()) {
            // Only n has a meaning of its own. Any other letter stands for itself, so \" doesn't
            // end the quotes.
            word += line.front() == 'n' ? '\n' : line.front();
            line.remove_prefix(1);
        } else
            word += letter;
    }
    return word;
}

// The looks that layouts can name.
std::map<std::string, LayoutEntry, std::less<>>& Looks() {
    static std::map<std::string, LayoutEntry, std::less<>> looks;
    return looks;
}

// How many a word such as "x3" or "xPartyMembers" wants; 0 for any other word.
int CountIn(std::string_view word) {
    if (!word.starts_with('x')) return 0;
    const std::string_view number = word.substr(1);
    int64_t count = 0;
    // x0 and x1001 give 0, so ReadAttributes takes them for plain attributes.
    if (Describe::ParseInteger(number, count)) return count > 0 && count <= 1000 ? static_cast<int>(count) : 0;
    // Names of numbers begin with a capital letter, so that an attribute that happens to begin
    // with a small x isn't looked up and logged.
    const bool isName = !number.empty() && number[0] >= 'A' && number[0] <= 'Z';
    if (!isName || !LayoutWords::FindNumber) return 0;
    const int named = LayoutWords::FindNumber(number);
    if (named == 0) Log::Warning("A layout names an unknown number: {}", number);
    return named;
}
void ReadAttributes(std::string_view line, LayoutEntry& entry) {
    for (std::string word = NextWord(line); !word.empty(); word = NextWord(line)) {
        // Only the first = divides the word: text="a=b" has the value a=b.
        size_t cut = word.find('=');
        if (cut != word.npos && cut > 0)
            entry.Attributes.Set(word.substr(0, cut), word.substr(cut + 1));
        else if (const int count = CountIn(word))
            entry.Count = count;
        else
            entry.Attributes.Set(word, "true");
    }
}
// Adds what the entry doesn't say itself. Components are added to its own.
void AddAttributes(LayoutEntry& entry, const LayoutEntry& shared) {
    // The entry's own value wins, except that with=A in the entry and with=B in the look become
    // with=A,B.
    for (const auto& [attribute, value] : shared.Attributes)
        if (!entry.Has(attribute))
            entry.Attributes.Set(attribute, value);
        else if (attribute == "with")
            entry.Attributes.Set(attribute, entry.Get(attribute) + "," + value);
}
void TakeLook(LayoutEntry& entry) {
    const std::string* name = entry.Attributes.Find("look");
    if (!name) return;
    const LayoutEntry shared = EntryOfLook(*name);
    if (shared.Name.empty()) return Log::Warning("{} has an unknown look: {}", entry.Name, *name);
    entry.Attributes.Remove("look");
    AddAttributes(entry, shared);
    // This replaces the list, so it must happen before the lines below the entry are read.
    // ReadLayout then appends their entries behind those of the look.
    entry.Inside = shared.Inside;
}
// The look comes first, since it may bring the sprite= that the picture's look is found by. Where
// both have an attribute, the one from look= stays.
void ReadEntry(std::string_view line, LayoutEntry& entry) {
    entry.Name = NextWord(line);
    ReadAttributes(line, entry);
    TakeLook(entry);
    TakeLookOfPicture(entry);
}

void FillMark(LayoutEntry& entry, std::string_view mark, std::string_view text) {
    entry.Attributes.Replace(mark, text);
    // Change() would make a list even for an entry that has nothing inside.
    if (entry.Inside.empty()) return;
    for (LayoutEntry& inner : entry.Inside.Change()) FillMark(inner, mark, text);
}
constexpr std::string_view Repeating = "each";
std::vector<std::string> TextsToRepeatFor(const LayoutEntry& each) {
    // There are only empty texts here, so {text} disappears while the places still count up.
    if (each.Count > 0) return std::vector<std::string>(static_cast<size_t>(each.Count));
    const std::string* written = each.Attributes.Find("text");
    if (!written) return TextsOfList(each.Get("of"));
    const List<std::string> texts = Split(*written, "|");
    return std::vector<std::string>(texts.begin(), texts.end());
}
// Puts what such entries have inside into their place, as often as they say.
void RepeatEntries(std::vector<LayoutEntry>& entries) {
    std::vector<LayoutEntry> repeated;
    for (LayoutEntry& entry : entries) {
        // What is inside comes first. So the marks within an inner "each" get its own texts, and
        // its of= can't contain a mark of the outer one.
        if (!entry.Inside.empty()) RepeatEntries(entry.Inside.Change());
        if (entry.Name != Repeating) {
            repeated.push_back(std::move(entry));
            continue;
        }
        const std::vector<std::string> texts = TextsToRepeatFor(entry);
        // With from=4 and two texts, {place} gives 4 and 5, {number} 5 and 6, but {left} 2 and 1,
        // as it doesn't depend on from=.
        const auto first = static_cast<size_t>(entry.Number("from"));
        for (size_t i = 0; i < texts.size(); ++i)
            for (LayoutEntry one : entry.Inside) {
                // The text goes first, so marks that it contains are filled by the next steps.
                FillMark(one, "{text}", texts[i]);
                FillMark(one, "{place}", std::to_string(first + i));
                FillMark(one, "{number}", std::to_string(first + i + 1));
                FillMark(one, "{left}", std::to_string(texts.size() - i));
                repeated.push_back(std::move(one));
            }
    }
    entries = std::move(repeated);
}
} // namespace

std::vector<std::string> TextsOfList(const std::string& name) {
    std::vector<std::string> texts;
    if (LayoutWords::FindList) texts = LayoutWords::FindList(name);
    if (texts.empty()) Log::Warning("A layout names an unknown list: {}", name);
    return texts;
}

void AddLooks(std::string_view text, const std::string& source) {
    // The whole text is read before its first look is stored, so its looks can build only on those
    // of earlier calls. A later look of the same name replaces the earlier one, but entries that
    // were already read keep what they took.
    for (const LayoutEntry& look : ReadLayout(text, source)) Looks().insert_or_assign(look.Name, look);
}
// Takes only attributes, not what the look has inside. A second call for the same entry would
// append the look's with= again.
void TakeLookOfPicture(LayoutEntry& entry) {
    if (const std::string* picture = entry.Attributes.Find("sprite")) AddAttributes(entry, EntryOfLook(*picture));
}
LayoutEntry EntryOfLook(std::string_view name) {
    const auto look = Looks().find(name);
    return look == Looks().end() ? LayoutEntry() : look->second;
}

std::vector<LayoutEntry> ReadLayout(std::string_view text, const std::string& source) {
    std::vector<LayoutEntry> entries;
    // For each level of indentation, the list that takes its entries. The pointers stay valid, since only the innermost
    // list grows.
    std::vector<std::pair<size_t, std::vector<LayoutEntry>*>> open{{0, &entries}};
    int number = 0;
    bool repeats = false;
    while (!text.empty()) {
        size_t end = std::min(text.find('\n'), text.size());
        std::string_view line = text.substr(0, end);
        text.remove_prefix(std::min(end + 1, text.size()));
        // Counted before any line is skipped, so that the numbers in the log fit the text.
        ++number;
        while (!line.empty() && (line.back() == ' ' || line.back() == '\r')) line.remove_suffix(1);
        size_t indent = line.find_first_not_of(' ');
        if (indent == line.npos || line[indent] == '#') continue;
        if (line[indent] == '\t') {
            Log::Warning("{}:{}: a layout is indented with blanks", source, number);
            continue;
        }
        LayoutEntry entry;
        entry.Line = number;
        ReadEntry(line.substr(indent), entry);
        repeats |= entry.Name == Repeating;
        while (open.size() > 1 && indent < open.back().first) open.pop_back();
        // With indents 0, 2, 4, 2, the last line closes level 4 and joins the second one. A deeper
        // line opens a level in the entry above it, where Change() also parts the list from that
        // of a look, which would otherwise grow, too. If the first entry is indented, there is
        // nothing above it, and it stays in the outermost list.
        if (indent > open.back().first && !open.back().second->empty())
            open.emplace_back(indent, &open.back().second->back().Inside.Change());
        open.back().second->push_back(std::move(entry));
    }
    // Only now does each "each" have everything inside it. Doing this earlier would also move
    // entries that `open` points into.
    if (repeats) RepeatEntries(entries);
    return entries;
}
