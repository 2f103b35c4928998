// Reads layout files. A layout is a small text that describes a window or another template: which objects it has and
// how they look.
//
//     # Lines that begin with a number sign are remarks.
//     UICon_Mail WinType=Full SLayer=UIMiddle
//       column pad=24 gap=12
//         row height=72
//           Text_MainTab x3 text="우편|쪽지|쪽지 쓰기" click=ClickTab
//         InfinitScroll_Mail flex=1 Type=0 row=ListItem_Mail
//
// Each line is an entry: its name, perhaps a number such as x3 for several, and its attributes. Lines that are indented
// further describe what is inside the entry above them. LayoutWords.h tells of numbers with names.
//
// "each" repeats what is inside it for each text of a list that the code knows (LayoutWords.h), so that a window has a
// tab for every rank:
//
//     row
//       each of=RankTabs
//         button sprite=Tab_Off click=ClickTab({place})
//           Text_Tab x1 from={place} text={text}
//
// {text} stands for the text, {place} for its place in the list, counted from 0, {number} for the same counted from 1,
// and {left} for how many texts are left with this one. A dropdown takes its options from such a list, too, with of=.
// Texts that only one layout needs stand there: each text="구매|판매". "each xPresets" repeats what is inside it so
// many times and has no texts. "each from=4" counts the places from 4 on, behind others that look different.
#pragma once

#include "engine/Standard.h"

struct LayoutEntry;

// The attributes of an entry. Making a window takes tens of thousands of searches in them, but an entry has only a few,
// so a plain list is fast enough.
class LayoutAttributes {
public:
    const std::string* Find(std::string_view name) const {
        for (const auto& [own, value] : all)
            if (own == name) return &value;
        return nullptr;
    }
    void Set(std::string_view name, std::string value);
    void Remove(std::string_view name);
    void Replace(std::string_view mark, std::string_view text); // in all values
    bool Empty() const { return all.empty(); }
    auto begin() const { return all.begin(); }
    auto end() const { return all.end(); }

private:
    std::vector<std::pair<std::string, std::string>> all; // in the order of the layout's text
};

// The entries inside an entry. They are copied wherever a template is used, so copies share one list until they change
// it.
class LayoutEntries {
public:
    bool empty() const;
    const LayoutEntry* begin() const;
    const LayoutEntry* end() const;
    std::vector<LayoutEntry>& Change();

private:
    std::shared_ptr<std::vector<LayoutEntry>> all;
};

struct LayoutEntry {
    std::string Name;
    int Count = 0; // how many of it the layout wants; 0 if it doesn't say
    LayoutAttributes Attributes;
    LayoutEntries Inside;
    int Line = 0; // its number in the text, for the log

    bool Has(std::string_view attribute) const { return Attributes.Find(attribute) != nullptr; }
    std::string Get(std::string_view attribute, std::string otherwise = "") const {
        const std::string* value = Attributes.Find(attribute);
        return value ? *value : std::move(otherwise);
    }
    // Reads a switch: on, unless its value is "false". `usual` is for an entry that doesn't have it.
    bool IsOn(std::string_view attribute, bool usual) const;
    float Number(std::string_view attribute, float otherwise = 0) const;
    // Reads several numbers. "12,8" gives 12, 8 and then zeros, while a single "12" gives 12 for all of them.
    std::vector<float> Numbers(std::string_view attribute, size_t count) const;
};

// The texts of a list that a layout names with of=. An unknown one is logged and has none.
std::vector<std::string> TextsOfList(const std::string& name);
// Adds looks, which layouts that are read from then on can name with look=. They are written like the entries of a
// layout: a name and its attributes in each line. What a look has inside comes before what the entry has there itself.
void AddLooks(std::string_view text, const std::string& source);
// An entry with all that a look brings; without a name if there is no such look.
LayoutEntry EntryOfLook(std::string_view name);
// Adds what the looks say of the picture that the entry names with sprite=. Entries of layouts have it already.
void TakeLookOfPicture(LayoutEntry& entry);
// Reads the entries of a layout. Lines that can't be read are logged and left out. `source` names the layout in the
// log.
std::vector<LayoutEntry> ReadLayout(std::string_view text, const std::string& source);
