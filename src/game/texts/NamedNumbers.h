// Limits that texts and layouts name in place of figures, so that they follow the code:
//     content/texts/ko    탈퇴한 지 <=HoursBetweenClans>시간이 지나야 가입할 수 있습니다.
//     content/layout      ListItem_PartyList_ xPartyMembers hidden height=64
// A further one needs a row in NamedNumbers.cpp. What differs from case to case, such as most prices, isn't among them:
// whoever shows such a text fills it in, as <PRICE>.
#pragma once

#include "engine/Standard.h"

namespace NamedNumbers {
int Find(std::string_view name); // 0 for an unknown name
std::string Fill(std::string text);
} // namespace NamedNumbers
