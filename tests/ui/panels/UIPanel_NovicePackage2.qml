import Vantorel
import "."

Test_Popup {}
