// What lies behind the pictures of things that have a grade, such as gems and emblems: the background of that grade
// and, for rare ones, a glow in its colour.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Standard.h"

class Animator;
class Image;
class _TextData_ItemInfo_New;
struct Sprite;

std::shared_ptr<Sprite> GradeBack(int grade);
std::shared_ptr<Sprite> NameBack(int grade); // behind the name
void ShowGradeGlow(const Ref<Image>& glow, int grade);
// Lets the background of a good grade move, the faster the better it is. With 0 it stands still. The layout gives it
// the controller "GradeFrame".
void MoveGradeFrame(const Ref<Animator>& frame, int grade);
// The picture of a gem or an emblem. One without a picture of its own shows the tablet of its grade.
std::shared_ptr<Sprite> PictureOfPiece(const std::string& icon, int grade);
// True for items that get an extra effect when they are put on or improved.
bool IsPrecious(const _TextData_ItemInfo_New& item);
// The background of an empty place is darker than that of ordinary items.
constexpr Color EmptyPlace{0.29f, 0.25f, 0.23f, 1};
