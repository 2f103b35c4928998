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

bool PageData::Takes(int grade) const {
    return std::ranges::all_of(Datas, [=](const SynthesisData& seat) { return !seat.bCheck || seat.iGrade == grade; });
}
bool PageData::CheckGrade() const {
    return std::ranges::all_of(Datas, [this](const SynthesisData& seat) { return !seat.bCheck || Takes(seat.iGrade); });
}

void PageData::CheckPrice() {
    constexpr auto& prices = Limits::JoiningPrices;
    if (!IsFull() || !CheckGrade()) {
        iPrice = 0;
        return;
    }
    const int grade = Datas[0].iGrade;
    if (grade >= 1 && grade < static_cast<int>(prices.size())) iPrice = prices[static_cast<size_t>(grade)];
}
void PageData::CheckPageGrade() {
    iGrade = CheckGrade() ? Datas[0].iGrade : -1;
}
