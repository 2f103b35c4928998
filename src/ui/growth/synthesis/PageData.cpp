#include "ui/growth/synthesis/PageData.h"

#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"

int PageData::CheckSeat() const {
    for (int seat = 0; seat < Seats; ++seat)
        if (!Datas[static_cast<size_t>(seat)].bCheck) return seat;
    return -1;
}
bool PageData::IsEmpty() const {
    return std::none_of(Datas.begin(), Datas.end(), [](const SynthesisData& seat) { return seat.bCheck; });
}

bool PageData::CheckGrade() const {
    const auto differ = [](const SynthesisData& a, const SynthesisData& b) {
        return a.bCheck && b.bCheck && a.iGrade != b.iGrade;
    };
    for (size_t i = 0; i + 1 < Datas.size(); ++i) {
        if (!differ(Datas[i], Datas[i + 1])) continue;
        ToastWords("SYSTEM.ERROR.EightStone.3");
        return false;
    }
    return !differ(Datas.back(), Datas.front());
}

void PageData::CheckPrice() {
    constexpr std::array prices = JoiningPrice::OfPieces;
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
