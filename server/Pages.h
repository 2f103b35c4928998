// Answers that carry one page of a longer list.
#pragma once

#include <algorithm>
#include <cstdint>
#include <functional>

namespace Server {

// Writes the wanted page into the answer: each entry into one of its `places`, as `toRecord` makes it. Pages count from
// 1.
template <typename Answer, typename Places, typename Entries, typename ToRecord = std::identity>
void FillPage(Answer& answer, Places& places, int wanted, const Entries& entries, ToRecord toRecord = {}) {
    const int length = places.Count();
    answer.m_iCurPage = std::max(wanted, 1);
    answer.m_iLastPage = std::max((entries.Count() + length - 1) / length, 1);
    const int64_t first = int64_t{answer.m_iCurPage - 1} * length;
    for (int i = 0; i < length && entries.Has(first + i); ++i) places[i] = toRecord(entries[first + i]);
}

} // namespace Server
