// Numbers as the windows write them. None stands alone: what it counts is said before it, or its unit behind it.
//
//     Text_Goal->SetText(CountText(Words("UI.QUEST.KILLS"), kills, needed));     "처치 (2/6)"
//     Text_Chance->SetText(NamedText(Words("UI.CHANCE"), PercentText(70)));      "성공 확률 : 70%"
//
// What a stat gives has StatAmount ("+ 12%", Words.h), a price and its stock have PriceLook, times have TimeTexts.
#pragma once

#include <cstdint>
#include <string>

std::string CountText(int64_t now, int64_t all); // "(2/6)", for behind a name
std::string CountText(const std::string& name, int64_t now, int64_t all);
std::string SpareText(int64_t spare);             // "여분 2": of pieces of which one always stays; empty without any
std::string LevelText(int64_t level);             // "Lv.20"; in a sentence it is "20레벨"
std::string PageText(int64_t page, int64_t last); // "2 / 3"
std::string PercentText(double percent);          // "70%", "0.67%": at most two places, and none that are empty
std::string ShortAmount(int64_t amount);          // "9,999", "1만", "3억": whole ones, where there is little room
std::string NamedText(const std::string& name, const std::string& value); // "가격 : 5,000"
