// Layout files: small texts that say of a template what its class description can't tell.
//
//     # Lines that begin with a number sign are remarks.
//     UICon_Mail WinType=Full SLayer=UIMiddle
//       column pad=24 gap=12
//         row height=72
//           Text_MainTab x3 text="우편|쪽지|쪽지 쓰기" click=ClickTab
//         InfinitScroll_Mail flex=1 Type=0 row=ListItem_Mail
//
// Each line is an entry: its name, how many of it, and attributes. Deeper lines lie inside the one above.
#pragma once

#include "engine/Standard.h"

struct LayoutEntry;

// A window is made by tens of thousands of looks at its entries, which have few attributes each.
class LayoutAttributes {
public:
    const std::string* Find(std::string_view name) const {
        for (const auto& [own, value] : all)
            if (own == name) return &value;
        return nullptr;
    }
    void Set(std::string_view name, std::string value);
    void Remove(std::string_view name);
    bool Empty() const { return all.empty(); }
    auto begin() const { return all.begin(); }
    auto end() const { return all.end(); }

private:
    std::vector<std::pair<std::string, std::string>> all; // in the order of the text
};

// What lies in an entry. Each use of a template copies that, so copies share it until they change it.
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
    int Count = 0; // 0: not said
    LayoutAttributes Attributes;
    LayoutEntries Inside;
    int Line = 0;

    bool Has(std::string_view attribute) const { return Attributes.Find(attribute) != nullptr; }
    std::string Get(std::string_view attribute, std::string otherwise = "") const {
        const std::string* value = Attributes.Find(attribute);
        return value ? *value : std::move(otherwise);
    }
    float Number(std::string_view attribute, float otherwise = 0) const;
    // The numbers of "12,8" or of one "12" repeated; missing ones are 0.
    std::vector<float> Numbers(std::string_view attribute, size_t count) const;
};

// The entries of a layout text. What can't be read is logged with its line and left out.
std::vector<LayoutEntry> ReadLayout(std::string_view text, const std::string& source);
