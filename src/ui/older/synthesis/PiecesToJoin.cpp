/*
 * Keeps the pieces a player has chosen for joining: for each kind a count and a place on the page.
 * The source tells which kinds there are, how many are free and of which grade. Single pieces go
 * in through Add() and out through TakeOut(), Fill() chooses them all at once, and TakeBatch()
 * removes as many as one request may hold.
 */
#include "ui/older/synthesis/PiecesToJoin.h"

#include "engine/ui/DoublePress.h"
#include "protocol/Growth.h"
#include "ui/older/synthesis/DefineCost.h"

// The page of guardians has as many places.
static constexpr int MostKinds = decltype(OlderStoneOrder::Kinds)::Count();

int PiecesToJoin::CombineGrade() const {
    return dicCombineMaterials.Empty() ? NoGrade : source.GradeOf(dicCombineMaterials.begin()->Key);
}
int PiecesToJoin::CountOf(int kind) const {
    const CombineData* pieces = dicCombineMaterials.Find(kind);
    return pieces ? pieces->iCnt : 0;
}
int PiecesToJoin::Count() const {
    int count = 0;
    for (const auto& [kind, pieces] : dicCombineMaterials) count += pieces.iCnt;
    return count;
}

bool PiecesToJoin::TakesGradeOf(int kind) const {
    return dicCombineMaterials.Empty() || source.GradeOf(kind) == CombineGrade();
}
PiecesToJoin::Added PiecesToJoin::Add(int kind) {
    // Grades aren't compared here, so TakesGradeOf() has to be asked first. With 3 free and 2
    // chosen, one is left and goes in; after that the answer is NoneLeft.
    const int left = source.Free(kind) - CountOf(kind);
    if (left < 1) return Added::NoneLeft;
    if (left == 1) DoublePress::HappensOnce(); // the list shows another one there now
    if (CombineData* pieces = dicCombineMaterials.Find(kind)) {
        ++pieces->iCnt;
        return Added::Yes;
    }
    std::set<int> taken;
    for (const auto& [other, pieces] : dicCombineMaterials) taken.insert(pieces.iArr);
    int place = 0;
    while (taken.contains(place)) ++place;
    // Tested just for a new kind; more of one that has a place still go in when all are taken.
    if (place >= MostKinds) return Added::NoPlace;
    dicCombineMaterials.Add(kind, {place, 1});
    return Added::Yes;
}
void PiecesToJoin::TakeOut(int kind) {
    CombineData* pieces = dicCombineMaterials.Find(kind);
    if (pieces && --pieces->iCnt < 1) dicCombineMaterials.Remove(kind);
}

int PiecesToJoin::GradeToJoin() const {
    // The set is sorted, so the lowest grade with enough spares wins, whatever order the source
    // has.
    std::set<int> grades;
    for (const int kind : source.All())
        if (source.Free(kind) > 0) grades.insert(source.GradeOf(kind));
    for (const int grade : grades)
        if (SparesOf(grade) >= DEFINE_COST::Joined) return grade;
    return NoGrade;
}
int PiecesToJoin::SparesOf(int grade) const {
    int spares = 0, kinds = 0;
    for (const int kind : source.All())
        if (kinds < MostKinds && source.Free(kind) > 0 && source.GradeOf(kind) == grade) {
            ++kinds;
            spares += source.Free(kind);
        }
    return spares;
}
void PiecesToJoin::Fill(int grade, int count) {
    dicCombineMaterials.Clear();
    for (const int kind : source.All()) {
        if (count < 1 || dicCombineMaterials.Count() >= MostKinds) break;
        // 12 pieces from kinds with 7 and 9 free are taken as 7 and 5.
        const int taken = std::min(source.Free(kind), count);
        if (taken < 1 || source.GradeOf(kind) != grade) continue;
        dicCombineMaterials.Add(kind, {dicCombineMaterials.Count(), taken});
        count -= taken;
    }
}

Dictionary<int, int> PiecesToJoin::TakeBatch() {
    Dictionary<int, int> batch;
    int room = DEFINE_COST::MostAtATime;
    for (const int kind : dicCombineMaterials.Keys()) {
        // Of 30 and 22 pieces, 30 and 10 go now; the other 12 keep their place for the next batch.
        const int taken = std::min(CountOf(kind), room);
        if (taken < 1) break;
        batch.Add(kind, taken);
        room -= taken;
        dicCombineMaterials[kind].iCnt -= taken;
        if (CountOf(kind) < 1) dicCombineMaterials.Remove(kind);
    }
    return batch;
}
