// Frame rate, version, and what the screen shows of the world.
#pragma once
#include <QRectF>
#include <QString>

namespace Quelto::GameUtil {

void AutoCheckGameQuality(); // draws as many frames as the screen can show
int FrameRateFor(double refreshRate);
void UnEnableDebug(); // faults are logged all the same
QString GetVersion();
QRectF GetMainCameraViewportToWorldRect(); // its top is the lower edge: y grows upwards
bool IsInScreen(QPointF worldPos);

}
