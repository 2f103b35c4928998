// Using a ticket for another class.
#pragma once

class ItemLiveData_New;

// Opens the window for changing the class (UICon_JobChange), or tells the player why he can't change it now. If he
// wears anything, he is asked first whether to take it off.
void ChangeClassWith(const ItemLiveData_New& ticket);
