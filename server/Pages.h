// Answers that carry one page of a longer list. Pages count from 1.
#pragma once

#include <algorithm>
#include <cstdint>
#include <functional>

namespace Server {

// How many pages the entries fill; at least one, which may be empty.
template <typename Places, typename Entries>
int CountPages(const Places& places, const Entries& entries) {
    return std::max((entries.Count() + places.Count() - 1) / places.Count(), 1);
}
// Writes the entries of a page into the answer's `places`, as `toRecord` makes them.
template <typename Places, typename Entries, typename ToRecord = std::identity>
void PutPage(Places& places, int page, const Entries& entries, ToRecord toRecord = {}) {
    const int64_t first = int64_t{page - 1} * places.Count();
    for (int i = 0; i < places.Count() && entries.Has(first + i); ++i) places[i] = toRecord(entries[first + i]);
}
// The same for an answer that also says which page it is, and how many there are.
template <typename Answer, typename Places, typename Entries, typename ToRecord = std::identity>
void FillPage(Answer& answer, Places& places, int wanted, const Entries& entries, ToRecord toRecord = {}) {
    answer.m_iCurPage = std::max(wanted, 1);
    answer.m_iLastPage = CountPages(places, entries);
    PutPage(places, answer.m_iCurPage, entries, toRecord);
}

} // namespace Server
