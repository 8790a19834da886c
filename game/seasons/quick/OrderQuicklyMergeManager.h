// The way to Andrew's belt and back, behind the awning.
#pragma once

namespace OrderQuicklyMergeManager {

bool ShowQuicklyMergePanel(); // from the main board or the menu. False: the belt is shut, and nothing happens
void Leave();                 // back to the main board

}
