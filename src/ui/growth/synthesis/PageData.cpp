/*
 * Answers questions about one page by scanning its seats anew each time, so no totals have to be
 * kept in step with Datas. bCheck alone decides whether a seat is taken.
 */
#include "ui/growth/synthesis/PageData.h"

#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthLimits.h"

int PageData::CheckSeat() const {
    for (int seat = 0; seat < Seats; ++seat)
        if (!Datas[static_cast<size_t>(seat)].bCheck) return seat;
    return -1;
}
bool PageData::IsEmpty() const {
    return std::none_of(Datas.begin(), Datas.end(), [](const SynthesisData& seat) { return seat.bCheck; });
}
List<int> PageData::Pieces() const {
    List<int> pieces;
    for (const SynthesisData& seat : Datas)
        if (seat.bCheck) pieces.Add(seat.iIndex);
    return pieces;
}
int PageData::Count(int piece) const {
    const auto holds = [=](const SynthesisData& seat) { return seat.bCheck && seat.iIndex == piece; };
    return static_cast<int>(std::ranges::count_if(Datas, holds));
}

// Free seats agree with any grade, so an empty page accepts every piece.
bool PageData::CheckGrade(int grade) const {
    return std::ranges::all_of(Datas, [=](const SynthesisData& seat) { return !seat.bCheck || seat.iGrade == grade; });
}
int PageData::CheckPageGrade() const {
    // Seat 0 speaks for the whole page, which holds only if pieces were checked with CheckGrade
    // before being placed.
    return IsFull() ? Datas[0].iGrade : -1;
}
int PageData::CheckPrice() const {
    return Limits::PriceOfJoining(Limits::JoiningPrices, CheckPageGrade());
}
