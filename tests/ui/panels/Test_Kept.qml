import Vantorel
import "."

Test_Popup { needCycle: true }
