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

#include "engine/Containers.h"

struct LayoutEntry {
    std::string Name;
    int Count = 0; // 0: not said
    Dictionary<std::string, std::string> Attributes;
    std::vector<LayoutEntry> Inside;
    int Line = 0;

    bool Has(const std::string& attribute) const { return Attributes.Contains(attribute); }
    std::string Get(const std::string& attribute, std::string otherwise = "") const {
        return Attributes.Get(attribute, std::move(otherwise));
    }
    float Number(const std::string& attribute, float otherwise = 0) const;
    // The numbers of "12,8" or of one "12" repeated; missing ones are 0.
    std::vector<float> Numbers(const std::string& attribute, size_t count) const;
};

// The entries of a layout text. What can't be read is logged with its line and left out.
std::vector<LayoutEntry> ReadLayout(std::string_view text, const std::string& source);
