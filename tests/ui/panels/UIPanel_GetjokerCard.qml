import Vantorel
import "."

Test_Popup { uiType: UIPanelBase.BASE }
